/*
 * Tests the table of model files and the hook that loads them, with the device's file store and
 * the network replaced by mocks. The fake store keeps files in a map and logs each download, so
 * the tests can tell what was fetched and in which order. In the fake manifest a file's digest is
 * its own name, which makes a good download easy to imitate. Real file names come from the demo
 * server's manifest.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native"

import { createTestApp } from "@/api/testing/services"
import { captureMessage } from "@/platform/vendors/crashReporting"
import { SkinColor, skinColorCreators } from "@/store/slices/skinColor"

import digests from "../../../../server/src/demo/baby/baby3dMD5.json"
import { getModelForWeek, hasModelForWeek, modelMapping } from "./modelFiles"
import { useModelForWeek } from "./useModelForWeek"

// Replaces the crash reporter, so that a test can count its messages.
jest.mock("@/platform/vendors/crashReporting", () => ({
  captureMessage: jest.fn(),
  captureException: jest.fn(),
}))

/** Files on the device by name, and the names that were fetched. */
const mockStored = new Map<string, { size: number; md5: string }>()
/**
 * Holds one entry per attempt, so a file that is tried three times appears three times.
 */
const mockFetched: string[] = []
/**
 * Names of files whose downloads arrive with a wrong digest.
 */
const mockBroken = new Set<string>()

// Jest moves this call above the imports and lets the factory use outer variables only if their
// names begin with "mock".
jest.mock("@/platform/media/storedFiles", () => {
  const find = async (name: string) => {
    const file = mockStored.get(name)
    return file && { ...file, uri: `file:///${name}` }
  }
  return {
    findStoredFile: find,
    removeStoredFile: async (name: string) => void mockStored.delete(name),
    downloadToStore: async (address: string, name: string) => {
      mockFetched.push(name)
      // 500 bytes is above the minimum size, so the digest alone decides whether the file is
      // accepted; "?" matches no entry of the manifest.
      mockStored.set(name, {
        size: 500,
        md5: mockBroken.has(address.split("/").pop()!) ? "?" : name,
      })
      return find(name)
    },
  }
})

const babyFileNames = Object.keys(digests)
const manifest = Object.fromEntries(babyFileNames.map(name => [name, name]))
const answerManifest = async () => ({ ok: true, json: async () => manifest }) as Response

/**
 * Returns the app's store together with the hook's result, so a test can change the tone as well
 * as the week.
 */
const open = (week: number) => {
  const app = createTestApp()
  const hook = renderHook((props: { week: number }) => useModelForWeek(props.week), {
    initialProps: { week },
    wrapper: app.wrapper,
  })
  return { ...app, ...hook }
}

// The log is a constant that the mock refers to, so it is emptied in place. The manifest's answer
// is set again because one test makes fetch reject.
beforeEach(() => {
  mockStored.clear()
  mockBroken.clear()
  mockFetched.length = 0
  jest.spyOn(globalThis, "fetch").mockImplementation(answerManifest)
  jest.spyOn(console, "warn").mockImplementation(() => {})
})

test("each week from 2 to 42 has files that the local services have", () => {
  const named = new Set(
    [...modelMapping.values()].flatMap(({ obj, mtl, texture, skins }) => [
      obj,
      mtl,
      ...texture,
      ...Object.values(skins ?? {}).flat(),
    ]),
  )
  // Comparing the leftover names with an empty list makes a failure print the names that are
  // missing.
  expect([...named].filter(name => !babyFileNames.includes(name))).toEqual([])
  expect([1, 2, 42, 43].map(hasModelForWeek)).toEqual([false, true, true, false])
  expect(() => getModelForWeek(43)).toThrow("No model found for week 43")
  expect(getModelForWeek(3).obj).toBe("Fetus_Week_01_002.obj")
  expect(getModelForWeek(8).texture).toEqual(["Fetus_Week_08.png", "Fetus_Week_07_2.png"])
  expect(getModelForWeek(21)).toMatchObject({ texture: ["Fetus_Week_24_Test_5.png"] })
  expect(getModelForWeek(21).skins).toBeUndefined()
  expect(getModelForWeek(25).skins?.lightSkin).toEqual(["Fetus_Week_24_1.png"])
  expect(getModelForWeek(27)).toMatchObject({
    obj: "Fetus_Week_27_01.obj",
    mtl: "Fetus_Week_27.mtl",
    skins: { lightSkin: ["Fetus_Week_27.png"], darkSkin: ["Fetus_Week_27_5.png"] },
  })
  // Weeks above 40 use the files of week 40.
  expect(getModelForWeek(42)).toEqual(getModelForWeek(40))
})

test("a week is fetched once, with its neighbours; a tone brings only its picture", async () => {
  const { result, rerender, store } = open(40)
  await waitFor(() => expect(result.current.data?.obj).toBe("file:///Fetus_Week_40.obj"))
  expect(result.current).toMatchObject({ isLoading: false, isError: false })
  await waitFor(() => expect(mockFetched).toContain("Fetus_Week_39.obj"))
  // Lets the remaining downloads of the neighbours settle, so that they don't land in the log
  // after it is emptied.
  await act(async () => {})

  mockFetched.length = 0
  rerender({ week: 41 })
  expect(result.current.isLoading).toBe(true)
  await waitFor(() => expect(result.current.isLoading).toBe(false))
  // Week 41 has the same files as 40, and they are already stored with the right digest.
  expect(mockFetched).toEqual([])

  act(() => void store.dispatch(skinColorCreators.setColor(SkinColor.DARK_SKIN)))
  expect(result.current.isLoading).toBe(true)
  await waitFor(() => expect(result.current.isLoading).toBe(false))
  expect(result.current.data?.skins?.darkSkin).toEqual(["file:///Fetus_Week_40_5.png"])
  // The shown week's picture must come first; pictures for the neighbours may follow it.
  expect(mockFetched[0]).toBe("Fetus_Week_40_5.png")
  // Models go through the mocked store, so fetch serves the manifest alone, which is not requested
  // again for a new week or tone.
  expect(fetch).toHaveBeenCalledTimes(1)
})

test("what is stored in part is fetched again, and what stays wrong is given up after three times", async () => {
  // The digest is right, but a stored file must be larger than 70 bytes, so exactly 70 counts as
  // broken.
  mockStored.set("cell1.png", { size: 70, md5: "cell1.png" })
  mockBroken.add("Fetus_Week_12.obj")
  const { result } = open(12)
  await waitFor(() => expect(result.current.isError).toBe(true))
  expect(mockFetched).toContain("cell1.png")
  expect(mockFetched.filter(name => name === "Fetus_Week_12.obj")).toHaveLength(3)
  // A download with a wrong digest is removed after each attempt, the last one included.
  expect(mockStored.has("Fetus_Week_12.obj")).toBe(false)
  expect(result.current).toMatchObject({ isLoading: true, data: null })
})

test("without the list of files there is no model", async () => {
  jest.spyOn(globalThis, "fetch").mockRejectedValue(new Error("Network Error"))
  const { result } = open(12)
  await waitFor(() => expect(result.current.isError).toBe(true))
  // Without digests to compare with, no download is even tried.
  expect(mockFetched).toEqual([])
})

test("a scene that fails is built anew once, then the user is told", async () => {
  const { result, rerender } = open(30)
  await waitFor(() => expect(result.current.isLoading).toBe(false))
  await waitFor(() => expect(mockFetched).toContain("Fetus_Week_29.obj"))
  await act(async () => {})
  // Reports the same failure twice at once, as a scene might, and returns what was fetched after
  // that. The pair has to count as one failure.
  const fail = async () => {
    mockFetched.length = 0
    await act(async () => {
      const { onLoadError } = result.current
      await Promise.all([onLoadError("all", 30), onLoadError("all", 30)])
    })
    await waitFor(() => expect(result.current.isLoading).toBe(false))
    return [...mockFetched]
  }
  // The cell and uterus pictures stay stored. The light tone shares its picture with the plain
  // texture, so three files remain to fetch.
  expect(await fail()).toEqual(["Fetus_Week_30.obj", "Fetus_Week_30.mtl", "Fetus_Week_29.png"])
  expect(result.current).toMatchObject({ isLoading: false, isError: false })

  // The second failure still fetches the files again, but now sets the error and sends the one
  // report.
  expect(await fail()).toHaveLength(3)
  expect(result.current.isError).toBe(true)
  expect(captureMessage).toHaveBeenCalledTimes(1)

  // From the third failure on, the stored files are left alone; moving to another week clears the
  // error.
  expect(await fail()).toEqual([])
  rerender({ week: 31 })
  await waitFor(() => expect(result.current.isLoading).toBe(false))
  expect(result.current.isError).toBe(false)
})
