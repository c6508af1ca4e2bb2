import { StyleSheet, View } from "react-native"

const SMALLEST_TARGET = 44

/** Enlarges a small element for thumbs from inside, as browsers have no `hitSlop`. */
export const TouchArea = () => <View style={styles.area} />

const styles = StyleSheet.create({
  area: {
    position: "absolute",
    top: "50%",
    left: "50%",
    width: "100%",
    height: "100%",
    minWidth: SMALLEST_TARGET,
    minHeight: SMALLEST_TARGET,
    transform: [{ translateX: "-50%" }, { translateY: "-50%" }],
  },
})
