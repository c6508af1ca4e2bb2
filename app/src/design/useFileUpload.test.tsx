/*
 * Runs the upload hook on a real query client, with file access and analytics mocked, to check the
 * order of progress values and log calls. The upload helper renders the hook, runs one upload to
 * its end and hands back what was reported. A test therefore sets up its mocks before it calls the
 * helper.
 */
import { notifyManager, QueryClient, QueryClientProvider } from "@tanstack/react-query"
import { act, renderHook } from "@testing-library/react-native"
import type { PropsWithChildren } from "react"
import {
  logUploadError,
  logUploadErrorInitializing,
  logUploadSuccess,
} from "@/analytics/accountEvents"
import { readLocalFile, type Transfer, transferFile } from "@/platform/media/fileUpload"
import { useFileUpload } from "./useFileUpload"

jest.mock("@/platform/media/fileUpload")
jest.mock("@/analytics/accountEvents")
// The library's own useMutation stands in, since its callbacks and rejections are part of what is
// tested. TOLD_BY_SCREEN is missing from this replacement, so meta is undefined here.
jest.mock("@/api/http/authenticatedQuery", () => ({
  useMutationCall: jest.requireActual("@tanstack/react-query").useMutation,
}))

const answer = (status: number) => ({
  status,
  statusText: "",
  config: {},
  data: { url: "https://storage.example/put", readUrl: "https://storage.example/read" },
})

// Otherwise the hook hears of its outcome after the test has ended.
notifyManager.setScheduler(notify => notify())

/**
 * An infinite gcTime starts no clean-up timer that could keep the test run alive.
 */
const client = new QueryClient({ defaultOptions: { mutations: { gcTime: Infinity } } })
const Wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={client}>{children}</QueryClientProvider>
)

const upload = async (signedUrlRequest = jest.fn(async () => answer(200))) => {
  const progress: number[] = []
  const { result } = renderHook(
    () => useFileUpload({ signedUrlRequest, signedUrlData: { type: "midwife" } }),
    { wrapper: Wrapper },
  )
  let outcome: unknown
  await act(async () => {
    // A rejection becomes its message, so a failed upload still returns its progress to the test.
    outcome = await result.current
      .mutateAsync({ uri: "file:///photo", onUploadProgress: value => progress.push(value) })
      .catch((error: Error) => error.message)
  })
  return { progress, outcome, signedUrlRequest }
}

const send = jest.mocked(transferFile)

beforeEach(() => {
  // Clearing forgets the calls but keeps implementations, so both mocks must be set again to undo
  // a rejection from an earlier test.
  jest.clearAllMocks()
  jest.mocked(readLocalFile).mockResolvedValue({ size: 200, type: "image/jpeg" })
  // 101 of 200 bytes is reported as 5 + Math.round(45.45) = 50.
  send.mockImplementation(async ({ onProgress }: Transfer) => onProgress(101, 200))
})

test("a file goes to the signed address", async () => {
  const { progress, outcome, signedUrlRequest } = await upload()
  expect(progress).toEqual([0, 5, 50, 100])
  expect(outcome).toEqual(answer(200))
  // The mocked file has no name, so a random one is expected, ending in the subtype of image/jpeg.
  expect(signedUrlRequest.mock.calls[0]).toEqual([
    {
      filename: expect.stringMatching(/^0\.\w+\.jpeg$/),
      ContentType: "image/jpeg",
      type: "midwife",
    },
    expect.anything(),
  ])
  expect(send.mock.calls[0][0].address).toBe("https://storage.example/put")
  expect(logUploadSuccess).toHaveBeenCalledWith({ fileSizeBytes: 200 })
})

test("a refused transfer is a failure", async () => {
  send.mockRejectedValue(new Error("The storage answered 403"))
  const { progress, outcome } = await upload()
  expect(outcome).toBe("The storage answered 403")
  expect(progress).toEqual([0, 5, -1])
  const failure = { fileSizeBytes: 200, message: "The storage answered 403" }
  expect(logUploadError).toHaveBeenCalledWith(failure)
  expect(logUploadErrorInitializing).toHaveBeenCalledWith(failure)
  expect(logUploadSuccess).not.toHaveBeenCalled()
})

test("without a signed address nothing is sent", async () => {
  // A 302 arrives here as a resolved answer, so it is the hook's own status check that has to stop
  // the upload.
  const { progress, outcome } = await upload(jest.fn(async () => answer(302)))
  expect(outcome).toBe("Initialisation du téléchargement impossible")
  expect(progress).toEqual([0, 5, -1])
  expect(send).not.toHaveBeenCalled()
  expect(logUploadError).not.toHaveBeenCalled()
  expect(logUploadErrorInitializing).toHaveBeenCalledTimes(1)
})

test("an unreadable file fails before anything is reported", async () => {
  jest.mocked(readLocalFile).mockRejectedValue(new Error("No file"))
  const { progress } = await upload()
  // Reading comes before the first report and outside the try block, so the single -1 is from
  // onError.
  expect(progress).toEqual([-1])
  expect(logUploadErrorInitializing).not.toHaveBeenCalled()
})
