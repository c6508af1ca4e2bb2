/*
 * Offers the questionnaire library's picture page to other screens, wrapped in the app's theme and
 * padded for the safe area. Two covers hang on the component as properties, so a screen gets the
 * page and its matching top area from one import.
 */
import { type ImageTemplateProps, ImageTemplate as QuestionnaireTemplate } from "@qel/questionnaire"
import { type PropsWithChildren, useMemo } from "react"
import { StyleSheet, useWindowDimensions } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { Icon, type IconProps } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { borderRadius } from "@/design/tokens"

import { FormMobileProvider } from "./FormMobileProvider"

/** The area above the text. */
const Cover = ({ children }: PropsWithChildren) => {
  // The share of the height depends on the window: 800 gives 800 * 0.67 = 536, while 600 gives 600
  // * 0.66 = 396. A height of exactly 670 still uses 0.66.
  const { width, height } = useWindowDimensions()
  return (
    <Stack
      color="accentTertiary"
      align="center"
      justify="center"
      overflow="hidden"
      width={width}
      height={height * (height > 670 ? 0.67 : 0.66)}
      style={styles.cover}
    >
      {children}
    </Stack>
  )
}

/** An icon with some space around it. */
const IconCover = (props: IconProps) => (
  <Cover>
    <Icon color="accentPrimary" {...props} size={useWindowDimensions().width * 0.56} />
  </Cover>
)

/** The page with a picture that questionnaires have, for use by other screens. */
export const ImageTemplate = (props: Omit<ImageTemplateProps, "customStyles">) => {
  const { top, bottom } = useSafeAreaInsets()
  // A covering picture runs up to the top edge and gets no padding there. In other modes the
  // content starts below the inset. The bottom inset applies to both.
  const reachesTop = props.resizeMode === "cover"
  const customStyles = useMemo(
    () => ({ content: { paddingTop: reachesTop ? 0 : top, paddingBottom: bottom } }),
    [reachesTop, top, bottom],
  )
  return (
    <FormMobileProvider>
      <QuestionnaireTemplate {...props} customStyles={customStyles} />
    </FormMobileProvider>
  )
}

ImageTemplate.Cover = Cover
ImageTemplate.IconCover = IconCover

/**
 * Cover reads these only when it is drawn, so they may be defined after it.
 */
const styles = StyleSheet.create({
  cover: {
    borderBottomLeftRadius: borderRadius.xl,
    borderBottomRightRadius: borderRadius.xl,
  },
})
