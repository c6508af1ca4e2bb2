/*
 * Summarises a booking in three stacked parts: the child with the start, the reason, and a
 * coloured strip that names the medium. It keeps no booking state and takes plain values, so it
 * isn't tied to one draft. Missing values have fallbacks: a pictogram and a general label for the
 * child, an empty area for the reason, and video for the medium.
 */
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Image } from "@/design/Image"
import { toInk } from "@/design/legible"
import { Pictogram } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import type { Kid } from "@/domain/user"

import { useStartText } from "../startText"

/**
 * Shared by the round badge and the picture or pictogram in it, so that either one fills the
 * circle.
 */
const BADGE_SIZE = 32
/** Dark enough for white text. */
const MEDIUM_COLOR = toInk(colorTokens.accent.lilac.primary)

export interface ConsultationRecapCardProps {
  selectedChild?: Pick<Kid, "firstName" | "image">
  /**
   * A booking draft holds this as an ISO string; a Date works as well.
   */
  startDate: Date | string
  /**
   * Null, undefined and an empty text all leave the area blank. A long text scrolls within a
   * height of 160, and nestedScrollEnabled is what lets Android scroll it inside a page that
   * scrolls too.
   */
  reason?: string | null
  /**
   * Only true shows the phone; false, null and undefined show video. That fits the booking steps,
   * where a user without a phone number isn't asked.
   */
  phoneOnly?: boolean | null
  style?: StyleProp<ViewStyle>
}

/** A summary of the consultation. */
export const ConsultationRecapCard = ({
  selectedChild,
  startDate,
  reason,
  phoneOnly,
  style,
}: ConsultationRecapCardProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "CONSULTATIONS" })
  const start = useStartText(startDate)
  return (
    <Card style={style}>
      <Stack.Row align="center" gap={12} padding={16}>
        <Stack
          color="accentTertiary"
          accent="lilac"
          radius="round"
          overflow="hidden"
          width={BADGE_SIZE}
          height={BADGE_SIZE}
        >
          {selectedChild?.image ? (
            <Image source={selectedChild.image} alt="" size={BADGE_SIZE} contentFit="cover" />
          ) : (
            <Pictogram name="ChildBadge" size={BADGE_SIZE} />
          )}
        </Stack>
        <Stack grow>
          <Text font="h4">{selectedChild?.firstName ?? t("RECAP.CHILD")}</Text>
          <Text>{start}</Text>
        </Stack>
      </Stack.Row>
      <Stack color="secondary" height={1} />
      <Stack.Scroll padding={16} nestedScrollEnabled style={{ maxHeight: 160 }}>
        {reason ? <Text>{reason}</Text> : null}
      </Stack.Scroll>
      <Stack gap={8} padding={16} style={{ backgroundColor: MEDIUM_COLOR }}>
        <Text color="primaryInverse">{t("ITEM.MEDIA")}</Text>
        <Stack.Row align="center" gap={8}>
          <Icon name={phoneOnly ? "call" : "videocam"} color="primaryInverse" />
          <Text font="bodyMdBold" color="primaryInverse">
            {t(phoneOnly ? "RECAP.PHONE" : "RECAP.VISIO")}
          </Text>
        </Stack.Row>
      </Stack>
    </Card>
  )
}
