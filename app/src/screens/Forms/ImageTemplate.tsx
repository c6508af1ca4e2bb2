import { type ImageTemplateProps, ImageTemplate as QuestionnaireTemplate } from "@qel/questionnaire"
import { useMemo } from "react"
import { StyleSheet, useWindowDimensions, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { Icon, type IconProps } from "@/design/Icon/Icon"
import { borderRadius } from "@/design/tokens"

import { FormMobileProvider } from "./FormMobileProvider"

/** A drawing that covers the top. */
const IconCover = (props: IconProps) => {
  const { width, height } = useWindowDimensions()
  const coverHeight = height * (height > 670 ? 0.67 : 0.66)
  return (
    <View style={[styles.cover, { width, height: coverHeight }]}>
      <Icon {...props} size={Math.max(width, coverHeight)} />
    </View>
  )
}

/** The questionnaires' page with a picture, for screens of its own. */
export const ImageTemplate = (props: Omit<ImageTemplateProps, "customStyles">) => {
  const { top, bottom } = useSafeAreaInsets()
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

ImageTemplate.IconCover = IconCover

const styles = StyleSheet.create({
  cover: {
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    borderBottomLeftRadius: borderRadius.xl,
    borderBottomRightRadius: borderRadius.xl,
  },
})
