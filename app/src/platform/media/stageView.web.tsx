import { type CSSProperties, useEffect, useRef } from "react"
import { WebGLRenderer } from "three"

import type { StageViewProps } from "./stageView.types"

const style: CSSProperties = { position: "absolute", inset: 0, width: "100%", height: "100%" }
/** The highest pixel ratio: a higher one costs time and can't be seen. */
const SHARPEST = 2

const createRenderer = (canvas: HTMLCanvasElement) => {
  try {
    return new WebGLRenderer({ canvas, antialias: true })
  } catch {
    return undefined
  }
}

export const StageView = ({ onReady, onUnavailable }: StageViewProps) => {
  const canvas = useRef<HTMLCanvasElement>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: a canvas is set up once
  useEffect(() => {
    if (!canvas.current) return
    const { clientWidth: width, clientHeight: height } = canvas.current
    const renderer = createRenderer(canvas.current)
    if (!renderer) return onUnavailable()
    renderer.setPixelRatio(Math.min(window.devicePixelRatio, SHARPEST))
    renderer.setSize(width, height, false)
    const stop = onReady({ renderer, aspect: width / height, show: () => {} })
    return () => {
      stop()
      renderer.dispose()
      // Browsers keep only a few contexts.
      renderer.forceContextLoss()
    }
  }, [])
  return <canvas ref={canvas} style={style} />
}
