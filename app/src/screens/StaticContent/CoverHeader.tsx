/*
 * Draws a cover picture with rounded lower corners and a back button over it.
 */
import { StyleSheet } from "react-native"

import { BackButton, type BackButtonProps } from "@/design/bars/BackButton"
import { Image, type ImageSource } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { borderRadius } from "@/design/tokens"

const HEIGHT = 200

interface CoverHeaderProps {
  cover: ImageSource
  backVariant: BackButtonProps["variant"]
  /** How far the picture extends below the status bar. */
  topInset?: number
}

/**
 * The inset adds to the height and moves the button by as much. With a topInset of 40 the header
 * is 240 high and the button starts at 56, clear of the status bar.
 */
export const CoverHeader = ({ cover, backVariant, topInset = 0 }: CoverHeaderProps) => (
  <Stack height={HEIGHT + topInset} overflow="hidden" style={styles.corners}>
    <Image source={cover} contentFit="cover" style={StyleSheet.absoluteFill} />
    <Stack.Absolute top={topInset + 16} left={16}>
      <BackButton variant={backVariant} />
    </Stack.Absolute>
  </Stack>
)

const styles = StyleSheet.create({
  corners: { borderBottomLeftRadius: borderRadius.xl, borderBottomRightRadius: borderRadius.xl },
})
