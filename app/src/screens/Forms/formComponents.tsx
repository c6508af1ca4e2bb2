/*
 * Gives the questionnaire library the app's own container, pictures, buttons and two kinds of
 * question. Each wrapper takes the library's props, removes those that the design components
 * aren't meant to get, and sets the look itself. They are handed over together in formComponents,
 * where the keys are the names that the library knows.
 */
import {
  type ButtonProps,
  type ContainerProps,
  type FormComponents,
  TextChoice,
  type TextChoiceProps,
} from "@qel/questionnaire"
import { useTranslation } from "react-i18next"
import { StyleSheet } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"
import { Button } from "@/design/Button"
import { BackButton } from "@/design/bars/BackButton"
import { IconButton } from "@/design/IconButton"
import { Image } from "@/design/Image"
import { LottieView } from "@/design/LottieView"

import { useOverrideBackButton } from "../shared/backButton"
import { EmojiScaleQuestion } from "./EmojiScaleQuestion"

const ALL_EDGES = ["top", "right", "bottom", "left"] as const

/** Whether the screen has a picture that reaches the top edge. */
const reachesTop = ({ stepScreen }: ContainerProps) =>
  stepScreen?.type === "question" &&
  !!stepScreen.content.options &&
  "resizeMode" in stepScreen.content.options &&
  stepScreen.content.options.resizeMode === "cover"

/**
 * A picture that covers the top runs under the status bar, so only the bottom inset is kept for
 * it. Any other screen stays clear of all four edges.
 */
const Container = ({ style, children, stepScreen }: ContainerProps) => (
  <SafeAreaView
    edges={reachesTop({ stepScreen }) ? ["bottom"] : ALL_EDGES}
    style={[styles.container, style]}
  >
    {children}
  </SafeAreaView>
)

/** Without a caption, only an arrow. */
const PrimaryButton = ({ children, rightIcon, size: _, ...props }: ButtonProps) => {
  const { t } = useTranslation()
  // The arrow needs both a missing caption and an icon; without either, the button says OK. An
  // arrow has no text for screen readers, hence the label. Variant and size follow the spread, so
  // the props can't override them.
  return !children && rightIcon ? (
    <IconButton
      {...props}
      {...rightIcon}
      variant="primary"
      size="lm"
      aria-label={t("COMMON.NEXT")}
    />
  ) : (
    <Button {...props} variant="primary" size="lg" alignSelf="auto" label={children || "OK"} />
  )
}

/**
 * The icon is taken out and not drawn. The transparent style comes last, so it wins over a
 * background in the given style.
 */
const SecondaryButton = ({ children, rightIcon: _, style, ...props }: ButtonProps) => {
  const { t } = useTranslation()
  return (
    <Button
      {...props}
      variant="secondary"
      alignSelf="auto"
      label={children || t("COMMON.CANCEL")}
      style={[style, styles.transparent]}
    />
  )
}

/**
 * Makes the phone's back button go back one question, too, instead of leaving the questionnaire.
 */
const FormBackButton = ({ children: _, rightIcon: __, size: ___, ...props }: ButtonProps) => {
  // While loading, a press does nothing but still returns true, so it counts as handled and
  // doesn't leave the questionnaire in the middle of a request.
  useOverrideBackButton(() => {
    if (!props.isLoading) props.onPress?.()
    return true
  })
  return <BackButton {...props} variant="ghost" />
}

/**
 * The placeholder stands before the spread, so one that comes with the props replaces it.
 */
const TextQuestionInput = (props: TextChoiceProps) => {
  const { t } = useTranslation()
  return <TextChoice placeholder={t("FORM.TEXT_PLACEHOLDER")} {...props} />
}

const styles = StyleSheet.create({
  container: { flexGrow: 1, overflow: "hidden" },
  transparent: { backgroundColor: "transparent" },
})

/** The components that draw questionnaires in the app's design. */
export const formComponents: Partial<FormComponents> = {
  Container,
  Image,
  LottieView,
  PrimaryButton,
  SecondaryButton,
  BackButton: FormBackButton,
  questionComponents: { scale: EmojiScaleQuestion, text: TextQuestionInput },
}
