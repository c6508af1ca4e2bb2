/*
 * Draws a session as a vertical timeline: a header row, then one numbered dot per contraction on a
 * line that runs down the middle. The rows arrive newest first from getContractionRecapData, so
 * index 0 is the latest contraction and gets the larger dot. The header, contraction and interval
 * rows share the same three-column layout.
 */
import { useTranslation } from "react-i18next"
import { StyleSheet, View } from "react-native"

import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"

import type { RecapRow } from "./contractionData"
import { PainEmoji } from "./PainEmoji"

/**
 * Width of the middle column, repeated as an empty spacer in rows without a dot so that their side
 * columns line up with the others.
 */
const DOT_AREA = 72
const DOT = 40
/**
 * Has to stay within DOT_AREA: 56 of 72 leaves 8 on either side.
 */
const LATEST_DOT = 56

/**
 * The rest is drawn below its contraction because older ones follow underneath, which puts it
 * between the two it separates. The first contraction of a session has no interval and so no such
 * row.
 */
const ContractionInfo = ({ row, isLatest }: { row: RecapRow; isLatest: boolean }) => {
  const size = isLatest ? LATEST_DOT : DOT
  return (
    <>
      <Stack.Row align="center">
        <Stack.Row grow align="center" justify="space-between" gap={8}>
          <Text font="bodySm" color="secondary">
            {row.startTime}
          </Text>
          <Text font="bodyLgBold">{row.duration}</Text>
        </Stack.Row>
        <Stack width={DOT_AREA} align="center">
          <View style={[styles.dot, { width: size, height: size, borderRadius: size / 2 }]}>
            <Text font="h3">{row.number}</Text>
          </View>
        </Stack>
        <Stack grow align="center">
          <PainEmoji label={row.painLevel} size={24} />
        </Stack>
      </Stack.Row>
      {row.interval && (
        <Stack.Row>
          <Stack grow />
          <Stack width={DOT_AREA} />
          <Stack grow align="center">
            <Text font="bodyMdBold">{row.interval}</Text>
          </Stack>
        </Stack.Row>
      )}
    </>
  )
}

/** The contractions of a series along a line, with the rests between them. */
export const ContractionRecap = ({ rows }: { rows: readonly RecapRow[] }) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.CONTRACTION.RECAP" })
  return (
    <View style={styles.recap}>
      <View style={styles.line} />
      <Stack.Row>
        <Stack grow align="flex-end">
          <Text font="bodySm" color="secondary">
            {t("DURATION")}
          </Text>
        </Stack>
        <Stack width={DOT_AREA} />
        <Stack grow align="center">
          <Text font="bodySm" color="secondary">
            {t("INTERVAL")}
          </Text>
        </Stack>
      </Stack.Row>
      {rows.map((row, index) => (
        <ContractionInfo key={row.number} row={row} isLatest={index === 0} />
      ))}
    </View>
  )
}

/**
 * The line is centred by starting at 50% and moving back 3, half its width of 6. It is rendered
 * before the rows, so the dots cover it.
 */
const styles = StyleSheet.create({
  recap: {
    padding: 16,
    gap: 8,
    borderTopWidth: 1,
    borderTopColor: colorTokens.surface.subtle,
  },
  line: {
    position: "absolute",
    top: 56,
    bottom: 24,
    left: "50%",
    width: 6,
    marginLeft: -3,
    borderRadius: 3,
    backgroundColor: colorTokens.accent.lilac.tertiary,
  },
  dot: {
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: colorTokens.accent.lilac.secondary,
  },
})
