import { useCallback, useState } from "react"
import type { LayoutChangeEvent } from "react-native"
import type { Size } from "./geometry"

/** The size of a canvas; its width is 0 until the first layout. */
export const useCanvasLayout = (height = 0) => {
  const [canvas, setCanvas] = useState<Size>({ width: 0, height })
  const onLayout = useCallback(({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    setCanvas(current =>
      current.width === layout.width && current.height === layout.height
        ? current
        : { width: layout.width, height: layout.height },
    )
  }, [])
  return { canvas, onLayout }
}
