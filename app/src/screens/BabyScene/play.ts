/*
 * Builds a week's 3D scene on a given stage and draws it frame by frame until the returned
 * function is called. Building goes through surroundings, lights, particles and baby in turn, and
 * a part that can't be loaded becomes a `BuildError`, whose kind reaches `onLoadError`. Once the
 * loop has begun, `onBuilt` hands out the orbit. The loop and the ending function share `isOver`
 * and `frame`, so a scene that was ended while loading neither starts nor reports an error.
 */
import { NeutralToneMapping, PerspectiveCamera, Scene } from "@/platform/media/scene3d"
import type { Stage } from "@/platform/media/stageView.types"
import type { SkinColor } from "@/store/slices/skinColor"

import type { BrokenPart } from "./downloads"
import type { DownloadedModel } from "./modelFiles"
import { createOrbit, type Orbit } from "./orbit"
import { getInitialCameraPosition } from "./placement"
import {
  addFloatingParticles,
  addLights,
  loadBaby,
  loadEnvironment,
  swayBaby,
  swayParticles,
} from "./scene"

/** The vertical field of view in degrees. */
export const FIELD_OF_VIEW = 45
/** Darkens the picture, as the strong lights would burn out the skin. */
export const EXPOSURE = 0.7

export interface Play {
  week: number
  model: DownloadedModel
  tone: SkinColor
  /** Whether the scene is visible. */
  isWatched: () => boolean
  /** Called when the scene is built and the camera can be moved. */
  onBuilt: (orbit: Orbit) => void
  onLoadError: (kind: BrokenPart, week: number) => void
}

class BuildError extends Error {
  constructor(readonly kind: BrokenPart) {
    super(kind)
  }
}

const orFail = <Part>(kind: BrokenPart, part: Promise<Part>) =>
  part.catch(error => {
    if (kind === "all") console.warn("Error loading baby:", error)
    throw new BuildError(kind)
  })

const build = async ({ aspect }: Stage, { week, model, tone }: Play) => {
  const scene = new Scene()
  const camera = new PerspectiveCamera(FIELD_OF_VIEW, aspect, 0.1, 100)
  camera.position.set(...getInitialCameraPosition(week))
  // The parts are awaited one after the other, so the first one that fails decides the reported
  // kind and the later ones aren't requested.
  await orFail("uterus", loadEnvironment(scene, model.uterus))
  addLights(scene)
  const layers = await orFail("cell", addFloatingParticles(scene, model.cell))
  const { baby, center } = await orFail("all", loadBaby(scene, model, tone, week))
  return { scene, camera, layers, baby, orbit: createOrbit(camera, center) }
}

/** Builds the scene and animates it. Returns a function that ends it. */
export const playScene = (stage: Stage, play: Play) => {
  const { renderer, show } = stage
  let isOver = false
  let frame = 0
  renderer.setClearColor(0xffffff)
  renderer.toneMapping = NeutralToneMapping
  renderer.toneMappingExposure = EXPOSURE

  const run = async () => {
    const { scene, camera, layers, baby, orbit } = await build(stage, play)
    // The scene may have been ended during the loading. Without this check the loop would start
    // after its only cancellation.
    if (isOver) return
    const draw = () => {
      // Requested before the check below, so a hidden scene keeps asking and goes on by itself
      // once it is watched again.
      frame = requestAnimationFrame(draw)
      if (!play.isWatched()) return
      renderer.render(scene, camera)
      show()
      orbit.follow()
      swayBaby(baby, Date.now() / 1000)
      swayParticles(layers)
    }
    draw()
    play.onBuilt(orbit)
  }
  run().catch(error => {
    // Errors from outside `orFail`, such as one thrown while drawing the first frame, count as
    // "all".
    if (!isOver) play.onLoadError(error instanceof BuildError ? error.kind : "all", play.week)
  })

  return () => {
    isOver = true
    cancelAnimationFrame(frame)
  }
}
