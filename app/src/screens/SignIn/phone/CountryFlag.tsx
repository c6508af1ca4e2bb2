/*
 * Shows one flag by sliding a picture of all flags behind a small frame that hides the rest. The
 * order of the `en` names in the JSON file must match the picture.
 */
import { StyleSheet, View } from "react-native"

import { Image } from "@/design/Image"

import names from "./countryNames.json"

const FLAG = { width: 32, height: 24 }
const COLUMNS = 16
/** The order of the flags in their common picture, row by row. */
const ORDER = Object.keys(names.en)
const ROWS = Math.ceil(ORDER.length / COLUMNS)

export const CountryFlag = ({ code }: { code: string }) => {
  // Index 18, for example, is column 2 of row 1: left -64, top -24.
  const at = ORDER.indexOf(code)
  // An unknown code still takes up the frame's space.
  if (at < 0) return <View style={styles.frame} />
  return (
    <View style={styles.frame} aria-hidden>
      <Image
        source={require("./flags.webp")}
        style={[
          styles.allFlags,
          { left: -(at % COLUMNS) * FLAG.width, top: -Math.floor(at / COLUMNS) * FLAG.height },
        ]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { ...FLAG, overflow: "hidden", borderRadius: 4 },
  allFlags: {
    position: "absolute",
    width: COLUMNS * FLAG.width,
    height: ROWS * FLAG.height,
  },
})
