/*
 * Draws the card that stands for one pregnancy recap. `PregnancyWrapCard` looks up whether the
 * item was seen and hands that to `PregnancyWrapCardUI`, which turns it into the outline and the
 * spoken label. `WrapCard` gives the frame and the title; the bars and the ring lie behind the
 * title as its children. The drawings and the tag are hidden from screen readers and let presses
 * through to the card.
 */
import type { ComponentProps } from "react"
import { useTranslation } from "react-i18next"
import { StyleSheet, View } from "react-native"

import { useAccentColor } from "@/design/colors"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import { useIsWrapSeen } from "@/store/slices/trackSeenWraps"

import { Ring } from "./Ring"
import { WrapCard } from "./WrapCard"
import type { WrapItem } from "./wrapItems"

/** The recap's symbol in the corner of the card. */
const Chart = () => <Ring size={80} color={colorTokens.accent[useAccentColor()].tertiary} />

/**
 * In an area of 80 points the row is 84 high, from 8 below the top to 12 past the bottom, so the
 * bars measure 63, 84 and 50.4.
 */
const Bars = () => (
  <Stack.Row position="absolute" top={8} bottom={-12} left={4} gap={4} align="flex-end">
    {(["75%", "100%", "60%"] as const).map(height => (
      <Stack key={height} width={24} height={height} radius="round" color="accentTertiary" />
    ))}
  </Stack.Row>
)

type CardProps = Omit<ComponentProps<typeof WrapCard>, "title" | "outlineState">

/**
 * The caller's props are spread first, so they can't replace the accent, badge or label that are
 * set here.
 */
const PregnancyWrapCardUI = ({ isSeen, ...props }: CardProps & { isSeen: boolean }) => {
  const { t } = useTranslation("translation", { keyPrefix: "WRAP.PREGNANCY" })
  // Has no prefix, as the "GLOBAL" keys lie outside "WRAP.PREGNANCY".
  const { t: translate } = useTranslation()
  const title = t("CARD")
  return (
    <View>
      <WrapCard
        {...props}
        accentScope="lilac"
        badge={{ type: "pregnancy" }}
        title={title}
        outlineState={isSeen ? "inactive" : "active"}
        aria-label={`${title.replace("\n", " ")}, ${translate(isSeen ? "GLOBAL.READ" : "GLOBAL.TO_READ")}`}
      >
        <View aria-hidden style={[StyleSheet.absoluteFill, { pointerEvents: "none" }]}>
          <Bars />
        </View>
        <Stack position="absolute" right={-24} bottom={-24} aria-hidden pointerEvents="none">
          <Chart />
        </Stack>
      </WrapCard>
      <Stack
        position="absolute"
        top={-3}
        left={-3}
        minHeight={20}
        paddingHorizontal={8}
        justify="center"
        radius="round"
        color={colorTokens.accent.danger.primaryContrast}
        aria-hidden
        pointerEvents="none"
      >
        <Text font="tag" color="primaryInverse" align="center">
          {t("NEW")}
        </Text>
      </Stack>
    </View>
  )
}

interface PregnancyWrapCardProps extends CardProps {
  item: WrapItem
}

export const PregnancyWrapCard = ({ item, ...props }: PregnancyWrapCardProps) => {
  // The same pair of type and `seenId` that `Wraps` stores on a press.
  const isSeen = useIsWrapSeen({ type: item.type, id: item.seenId })
  return <PregnancyWrapCardUI {...props} isSeen={isSeen} />
}

// Lets the card be drawn with a given `isSeen` instead of the stored one.
PregnancyWrapCard.UI = PregnancyWrapCardUI
