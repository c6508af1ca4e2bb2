/*
 * Draws the article's picture in a coloured frame of fixed height with rounded lower corners,
 * which keeps its place in the page even before there is a picture.
 */
import { Animated, StyleSheet } from "react-native"

import { getBestImageOf } from "@/api/content/contentCards"
import type { Media } from "@/api/content/contentDocuments"
import { Doodle } from "@/content/thumbnails/Doodle"
import { Image } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { borderRadius } from "@/design/tokens"

import { COVER_HEIGHT } from "./motion"

interface CoverProps {
  file?: Media
  /** Chooses the line drawing over the picture. */
  doodleSeed?: number
  /**
   * Counters the scroll: at offset 80 the frame has moved up by 80 and the picture down by 80
   * inside it. The frame's hidden overflow cuts off what slides past its lower edge.
   */
  translateY: Animated.AnimatedInterpolation<number>
}

/**
 * A seed of 0 draws no doodle, just like a missing one.
 */
export const Cover = ({ file, doodleSeed, translateY }: CoverProps) => (
  <Stack height={COVER_HEIGHT} color="accentTertiary" overflow="hidden" style={styles.corners}>
    <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ translateY }] }]}>
      <Image
        source={getBestImageOf(file, "medium")}
        contentFit="cover"
        transition={200}
        style={StyleSheet.absoluteFill}
      />
      {doodleSeed ? <Doodle seed={doodleSeed} size={88} style={styles.doodle} /> : null}
    </Animated.View>
  </Stack>
)

const styles = StyleSheet.create({
  corners: { borderBottomLeftRadius: borderRadius.xl, borderBottomRightRadius: borderRadius.xl },
  doodle: { position: "absolute", left: 8, bottom: 8 },
})
