import { type ExpoWebGLRenderingContext, GLView } from "expo-gl"
import { useEffect, useRef } from "react"
import { StyleSheet } from "react-native"
import { WebGLRenderer } from "three"

import type { StageViewProps } from "./stageView.types"

/**
 * Replaces `FinalizationRegistry`, which the phone's engine lacks. It never calls back, so scenes
 * have to be disposed of.
 */
class SilentRegistry {
  register() {}
  unregister() {}
}

/** Drops the storage settings that the phone's GL doesn't have, as it logs a complaint for each. */
const dropUnknownSettings = (gl: ExpoWebGLRenderingContext) => {
  const pixelStorei = gl.pixelStorei.bind(gl)
  gl.pixelStorei = (name, value) => {
    if (name === gl.UNPACK_FLIP_Y_WEBGL) pixelStorei(name, value)
  }
}

/** Stands in for the canvas that the renderer expects. */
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
