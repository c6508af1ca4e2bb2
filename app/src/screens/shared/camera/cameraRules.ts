import { clamp } from "@/domain/numbers"
import type { CameraFlash } from "@/platform/media/camera.types"

const NEXT_FLASH: Record<CameraFlash, CameraFlash> = { off: "auto", auto: "on", on: "off" }

export const getNextFlash = (flash: CameraFlash) => NEXT_FLASH[flash]

/**
 * The zoom during a pinch. `scale` is how much the distance of the fingers has grown since its
 * start at `startZoom`.
 */
export const getPinchedZoom = (startZoom: number, scale: number) =>
  clamp(startZoom + Math.sqrt(scale) - 1, { min: 0, max: 1 })

/** "1:05" */
export const getElapsedText = (milliseconds: number) => {
  const seconds = Math.floor(milliseconds / 1000)
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, "0")}`
}
