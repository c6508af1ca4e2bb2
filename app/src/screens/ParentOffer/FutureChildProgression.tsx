/*
 * Shows how far a family has come through pregnancy and early parenthood, as a card with two bars.
 * Both exported sections take their percentages from useProgression and pass them to the same
 * card, which varies only in its children and in whether it can be pressed. One section names the
 * current step and stays in place. The other leads to the landing screen and renders nothing for a
 * family without access.
 */
import { memo, type PropsWithChildren } from "react"
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"
import { ProgressBar } from "@/design/bars/ProgressBar"
import { ProgressBarGroup } from "@/design/bars/ProgressBarGroup"
import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Pictogram } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import type { AccentName } from "@/design/tokens"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"

import { useParentOfferAccess, useParentOfferStep, useProgression } from "./useParentOffer"

const BAR = { height: 8 }
/**
 * Goes to the segment with index 2 alone. The others get BAR, which sets the height and leaves the
 * width to ProgressBarGroup.
 */
const LONG_BAR = { height: 8, flex: 2 }

/**
 * Half of the row, once on each side of the pictogram. The slot for the bar is 24 high like the
 * pictogram, so a bar of 8 is centred with 8 above and 8 below it.
 */
const Side = ({
  accent,
  label,
  children,
}: PropsWithChildren<{ accent: AccentName; label: string }>) => (
  <Stack grow align="center">
    <Stack height={24} alignSelf="stretch" justify="center">
      {children}
    </Stack>
    <Text font="tag" accent={accent} color="accentPrimary">
      {label}
    </Text>
  </Stack>
)

type FutureChildProgressionUIProps = PropsWithChildren<{
  /**
   * A whole percentage. It is 100 for a family without a current pregnancy.
   */
  pregnancyProgress: number
  /**
   * Stays at 0 during a pregnancy, and otherwise reaches 10 at most, so this bar is never close to
   * full.
   */
  parentProgress: number
  /**
   * Reaches the Card through cardProps. Without it the card is not a link.
   */
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}>

/** Pregnancy and parenthood as two bars, with the baby between them. */
const FutureChildProgressionUI = ({
  pregnancyProgress,
  parentProgress,
  children,
  ...cardProps
}: FutureChildProgressionUIProps) => {
  const { t } = useTranslation()
  return (
    <Card {...cardProps} padding={16} gap={12}>
      <Stack.Row gap={2}>
        <Side accent="lilac" label={t("PARENT_OFFER.PROGRESS.SIDE_PREGNANCY")}>
          <ProgressBarGroup
            accent="lilac"
            progress={pregnancyProgress}
            makeProgressStyle={index => (index === 2 ? LONG_BAR : BAR)}
          />
        </Side>
        <Pictogram name="ChickInEgg" accent="mandarin" size={24} />
        <Side accent="mandarin" label={t("PARENT_OFFER.PROGRESS.SIDE_PARENT")}>
          <ProgressBar accent="mandarin" progress={parentProgress} style={BAR} />
        </Side>
      </Stack.Row>
      {children}
    </Card>
  )
}

/**
 * The style applies to the heading and card together, not to the card alone.
 */
const Section = ({ style, children }: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) => {
  const { t } = useTranslation()
  return (
    <Stack gap={16} style={style}>
      <Text font="h2" role="heading">
        {t("PARENT_OFFER.PROGRESS.SECTION_TITLE")}
      </Text>
      {children}
    </Stack>
  )
}

/**
 * The result of useProgression is spread into the card, so its keys must keep the names of the
 * card's props.
 */
export const FutureChildProgressionSection = () => {
  const { t } = useTranslation()
  const step = useParentOfferStep()
  return (
    <Section>
      <FutureChildProgressionUI {...useProgression()}>
        <Text>
          {t("PARENT_OFFER.PROGRESS.CURRENT_STEP")}
          <Text font="bodyMdBold">{t(`PARENT_OFFER.STEPS.${step}`)}</Text>
        </Text>
      </FutureChildProgressionUI>
    </Section>
  )
}

/**
 * Defined outside the component, so the card gets the same function at each render. The landing
 * screen logs the origin given here.
 */
const goToParentOffer = () =>
  navigate(COMMON_SCREEN_STACK.PARENT_OFFER_LANDING, { origin: "progression-card" })

/** The home's link to what the app offers after the birth. */
export const FutureChildProgressionDiscoverSection = ({
  style,
}: {
  style?: StyleProp<ViewStyle>
}) => {
  const { t } = useTranslation()
  const { hasAccess } = useParentOfferAccess()
  const progression = useProgression()
  // This check has to follow the hooks: React needs the same hooks in the same order at each
  // render, also when access comes or goes.
  if (!hasAccess) return null
  return (
    <Section style={style}>
      <FutureChildProgressionUI {...progression} onPress={goToParentOffer}>
        <Stack.Row gap={16} align="center">
          <Text grow>{t("PARENT_OFFER.PROGRESS.MORE")}</Text>
          <Icon name="chevron_right" />
        </Stack.Row>
      </FutureChildProgressionUI>
    </Section>
  )
}

// Skips renders in which the parent passes the same style reference; a style object created inline
// would defeat this. The hooks inside still update the section when their own data changes.
FutureChildProgressionDiscoverSection.Memo = memo(FutureChildProgressionDiscoverSection)
