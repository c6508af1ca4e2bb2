import type { WebGLRenderer } from "three"

/** Where 3D scenes are drawn. */
export interface Stage {
  renderer: WebGLRenderer
  /** Width by height. */
  aspect: number
  /** Brings what was drawn onto the screen. */
  show: () => void
}

export interface StageViewProps {
  /** Called once; what it answers is called when the view goes. */
  onReady: (stage: Stage) => () => void
  /** This device draws nothing in 3D. */
  onUnavailable: () => void
}
