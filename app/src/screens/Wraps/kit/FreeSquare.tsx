import { type ReactNode, useState } from "react"
import { StyleSheet, View } from "react-native"

interface FreeSquareProps {
  /** The largest size, in points. */
  largest: number
  children: (size: number) => ReactNode
}

/** The largest square that fits the free space of a slide. */
export const FreeSquare = ({ largest, children }: FreeSquareProps) => {
  const [size, setSize] = useState(0)
  return (
    <View
      style={styles.room}
      onLayout={({ nativeEvent: { layout } }) =>
        setSize(Math.floor(Math.min(layout.height, layout.width, largest)))
      }
    >
      {size > 0 && <View style={{ width: size, height: size }}>{children(size)}</View>}
    </View>
  )
}

const styles = StyleSheet.create({
  room: { flex: 1, minHeight: 0, alignItems: "center", justifyContent: "center" },
})
