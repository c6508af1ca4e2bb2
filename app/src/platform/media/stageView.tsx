import { type ExpoWebGLRenderingContext, GLView } from "expo-gl"
import { useEffect, useRef } from "react"
import { StyleSheet } from "react-native"
import { WebGLRenderer } from "three"

import type { StageViewProps } from "./stageView.types"

/** With it three forgets what was never disposed of. The phone's engine doesn't tell what it clears away. */
class SilentRegistry {
  register() {}
  unregister() {}
}

/** The phone's GL knows one storage setting and complains about all others. */
const dropUnknownSettings = (gl: ExpoWebGLRenderingContext) => {
  const pixelStorei = gl.pixelStorei.bind(gl)
  gl.pixelStorei = (name, value) => {
    if (name === gl.UNPACK_FLIP_Y_WEBGL) pixelStorei(name, value)
  }
}

/** What the renderer asks of the canvas that a phone doesn't have. */
const canvasOf = (gl: ExpoWebGLRenderingContext) => {
  const { drawingBufferWidth: width, drawingBufferHeight: height } = gl
  const nothing = () => {}
  const canvas = {
    width,
    height,
    clientWidth: width,
    clientHeight: height,
    style: {},
    addEventListener: nothing,
    removeEventListener: nothing,
    getContext: () => gl,
  }
  return canvas as unknown as HTMLCanvasElement
}

export const StageView = ({ onReady, onUnavailable }: StageViewProps) => {
  const leave = useRef<() => void>(undefined)
  useEffect(() => () => leave.current?.(), [])

  const start = (gl: ExpoWebGLRenderingContext) => {
    try {
      globalThis.FinalizationRegistry ??=
        SilentRegistry as unknown as FinalizationRegistryConstructor
      dropUnknownSettings(gl)
      const { drawingBufferWidth: width, drawingBufferHeight: height } = gl
      const renderer = new WebGLRenderer({ canvas: canvasOf(gl), context: gl })
      renderer.setSize(width, height, false)
      const stop = onReady({ renderer, aspect: width / height, show: () => gl.endFrameEXP() })
      leave.current = () => {
        stop()
        renderer.dispose()
      }
    } catch {
      onUnavailable()
    }
  }
  return <GLView style={StyleSheet.absoluteFill} onContextCreate={start} />
}
