import normalizeValue from "react-native-web/dist/exports/StyleSheet/compiler/normalizeValueWithProperty"

const USUAL_SIZE = 16

/** A style's value as the page takes it: text sizes are shares of the one in the browser's settings. */
export default (value, property) =>
  typeof value === "number" && (property === "fontSize" || property === "lineHeight")
    ? `${value / USUAL_SIZE}rem`
    : normalizeValue(value, property)
