/*
 * Supplies the footers a page can end with and the table that picks one by footerType. They are
 * built from MainButton and OtherButton, which turn FooterProps into props for the replaceable
 * buttons. An automatic top margin pushes the footer to the bottom of a parent with height to
 * spare.
 */
import type { ComponentType } from "react"
import { View } from "react-native"
import type { PictureLayout } from "../engine/index.ts"
import { type ButtonProps, useComponents } from "./components.tsx"
import { createStyles } from "./theme.tsx"

export interface FooterProps {
  CTALabel?: string
  CTATestID?: string
  secondaryCTALabel?: string
  secondaryCTATestID?: string
  onNext?: () => void
  onSkip?: () => void
  isSubmitting?: boolean
}

/**
 * One shared object, so the icon prop stays the same between renders.
 */
const ARROW = { name: "chevron_right" } as const

const MainButton = ({
  footer: { CTALabel, CTATestID, onNext, isSubmitting },
  ...props
}: ButtonProps & { footer: FooterProps }) => {
  // Props from the footer, such as size, come after the defaults and win. Children are tested with
  // ??, so the empty string that NextButtonFooter passes for a missing CTALabel stays empty and
  // leaves the arrow alone. Without children, a missing or empty CTALabel becomes "OK".
  const { PrimaryButton } = useComponents()
  return (
    <PrimaryButton
      testID={CTATestID ?? "primary-button"}
      onPress={onNext}
      isLoading={isSubmitting}
      {...props}
    >
      {props.children ?? (CTALabel || "OK")}
    </PrimaryButton>
  )
}

const OtherButton = ({
  footer: { secondaryCTALabel, secondaryCTATestID, onSkip, isSubmitting },
  ...props
}: ButtonProps & { footer: FooterProps }) => {
  const { SecondaryButton } = useComponents()
  // A second button needs both a caption and something to do; otherwise the main one stands alone.
  if (!secondaryCTALabel || !onSkip) return null
  return (
    <SecondaryButton
      testID={secondaryCTATestID ?? "secondary-button"}
      onPress={onSkip}
      isLoading={isSubmitting}
      {...props}
    >
      {secondaryCTALabel}
    </SecondaryButton>
  )
}

export const ButtonFooter = (footer: FooterProps) => (
  <View style={useStyles().column}>
    <MainButton footer={footer} />
    <OtherButton footer={footer} />
  </View>
)

/** Without a caption, only an arrow. */
export const NextButtonFooter = (footer: FooterProps) => (
  <View style={useStyles().end}>
    <MainButton footer={footer} rightIcon={ARROW}>
      {footer.CTALabel ?? ""}
    </MainButton>
  </View>
)

export const InlineButtonFooter = (footer: FooterProps) => (
  <View style={useStyles().row}>
    <MainButton footer={footer} size="md" rightIcon={ARROW} />
    <OtherButton footer={footer} size="md" />
  </View>
)

/**
 * The Record type asks for a footer for each footerType, so a new kind in PictureLayout doesn't
 * compile until it has an entry here.
 */
export const footers: Record<
  NonNullable<PictureLayout["footerType"]>,
  ComponentType<FooterProps>
> = { buttons: ButtonFooter, next: NextButtonFooter, inline: InlineButtonFooter }

const useStyles = createStyles(({ spacing }) => ({
  column: { width: "100%", marginTop: "auto", gap: spacing.sm },
  end: { width: "100%", marginTop: "auto", alignItems: "flex-end" },
  /** The main button is read first and stands at the right. */
  row: {
    width: "100%",
    marginTop: "auto",
    flexDirection: "row-reverse",
    alignItems: "center",
    justifyContent: "space-between",
  },
}))
