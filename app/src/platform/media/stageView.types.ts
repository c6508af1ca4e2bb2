import type { WebGLRenderer } from "three"

/** Draws 3D scenes. */
export interface Stage {
  renderer: WebGLRenderer
  /** Width divided by height. */
  aspect: number
  /** Shows what was drawn on the screen. */
  show: () => void
}

export interface StageViewProps {
  /** Called once. The returned function is called when the view is removed. */
  onReady: (stage: Stage) => () => void
  /** Called when this device can't draw in 3D. */
  onUnavailable: () => void
}
