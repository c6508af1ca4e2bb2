/*
 * Tests the baby scene with real three.js objects, while the reading of files is replaced. The
 * text reader returns the address it is given, so `files` can put the model's text where a path
 * would be, and each texture is just an object named after its address. Addresses in `mockBroken`
 * fail to load, which the failure test uses to break one part at a time.
 */
import { Euler, Mesh, Scene, Vector3 } from "three"

import type { Stage } from "@/platform/media/stageView.types"

import { modelOf, unturnBy } from "../../../../artwork/baby/model.ts"
import { writeObj } from "../../../../artwork/baby/wavefront.ts"
import { type DownloadedModel, modelMapping } from "./modelFiles"
import { createOrbit } from "./orbit"
import { getRotation } from "./placement"
import { playScene } from "./play"
import { loadBaby } from "./scene"

jest.mock("@/platform/media/storedFiles", () => ({ readStoredText: async (uri: string) => uri }))
/**
 * The prefix `mock` lets the hoisted factory of `jest.mock` refer to this variable.
 */
const mockBroken = new Set<string>()
jest.mock("@/platform/media/texture", () => ({
  loadTexture: async (uri: string) => {
    if (mockBroken.has(uri)) throw new Error(uri)
    return { name: uri }
  },
}))

/**
 * Week 8 has two textures, so its mesh gets a list of materials. The others get a single one.
 */
const files = (week: number): DownloadedModel => ({
  obj: writeObj(modelOf(week), "week.mtl"),
  mtl: "",
  texture: week === 8 ? ["skin", "cord"] : ["skin"],
  skins: undefined,
  cell: "cell",
  uterus: "uterus",
})

const meshesOf = (scene: Scene) => {
  const meshes: Mesh[] = []
  scene.traverse(part => void (part instanceof Mesh && meshes.push(part)))
  return meshes
}

test("each week's model is made for the way in which it is turned", () => {
  const point = [1, 2, 3] as const
  for (const week of modelMapping.keys()) {
    // A round trip: the artwork's inverse turn, then the turn of the scene, has to lead back to
    // (1, 2, 3). It would miss if the two sides applied the axes in a different order.
    const made = new Vector3(...unturnBy(getRotation(week))(point))
    const shown = made.applyEuler(new Euler(...getRotation(week)))
    expect(shown.distanceTo(new Vector3(...point))).toBeLessThan(0.001)
  }
})

test("skin, cord, sac and cells have their own look", async () => {
  const eighth = new Scene()
  const { center } = await loadBaby(eighth, files(8), "lightSkin", 8)
  // Not exactly zero, as only x and y are centred, and that before the model is turned.
  expect(center.length()).toBeLessThan(0.3)
  const [{ material, geometry }] = meshesOf(eighth)
  expect(material).toMatchObject([
    { map: { name: "skin" }, roughness: 0.6, metalness: 0.15 },
    { map: { name: "cord" }, roughness: 1, metalness: 0 },
  ])
  expect(geometry.groups.map(({ materialIndex }) => materialIndex)).toEqual([0, 1])

  const second = new Scene()
  await loadBaby(second, files(2), "lightSkin", 2)
  // `files(2)` does name a skin texture, but parts with these names have materials of their own,
  // hence `map: null`.
  expect(meshesOf(second).map(({ name, material }) => [name, material])).toMatchObject([
    ["cells", { map: null, roughness: 1 }],
    ["membrane", { map: null, opacity: 0.2, depthWrite: false }],
  ])
})

test.each(["uterus", "cell", "all"] as const)("without its %s a scene never begins", async kind => {
  jest.spyOn(console, "warn").mockImplementation(() => {})
  // No file is called "all". The skin is broken instead, which makes `loadBaby` fail, and that is
  // reported as "all".
  mockBroken.add(kind === "all" ? "skin" : kind)
  const render = jest.fn()
  const stage = { renderer: { setClearColor: () => {}, render }, aspect: 0.5, show: () => {} }
  const failure = await new Promise(resolve =>
    playScene(stage as unknown as Stage, {
      week: 2,
      model: files(2),
      tone: "lightSkin",
      isWatched: () => true,
      onBuilt: () => resolve("built"),
      // Collects the arguments as a list, so the result is `[kind, 2]`. A scene that was built
      // would give "built" and fail the comparison.
      onLoadError: (...report) => resolve(report),
    }),
  )
  mockBroken.clear()
  expect(failure).toEqual([kind, 2])
  expect(render).not.toHaveBeenCalled()
})

test("the camera follows a finger, keeps its distance and comes back", () => {
  const camera = { position: new Vector3(0, 2, 10), lookAt: () => {} }
  const orbit = createOrbit(camera as unknown as Parameters<typeof createOrbit>[0], new Vector3())
  // The camera moves only through `follow`, so 100 calls stand for 100 frames.
  const wait = () => {
    for (let frame = 0; frame < 100; frame++) orbit.follow()
  }
  // Far more than a finger can do: nine window widths downwards, and a zoom by 100. The camera
  // still has to stay above the ground plane and more than 3 away from the centre.
  orbit.turn(0.5, 9)
  orbit.zoom(100)
  wait()
  expect(camera.position.length()).toBeGreaterThan(3)
  expect(camera.position.y).toBeGreaterThan(0)
  expect(camera.position.x).toBeLessThan(0)
  const onArrival = jest.fn()
  orbit.reset(onArrival)
  // Arrival must not be reported by `reset` itself, but once during the frames that follow.
  expect(onArrival).not.toHaveBeenCalled()
  wait()
  expect(onArrival).toHaveBeenCalledTimes(1)
  expect(camera.position.distanceTo(new Vector3(0, 2, 10))).toBeLessThan(0.1)
})
