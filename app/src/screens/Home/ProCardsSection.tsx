/*
 * Shows the staff as a row of cards and opens a sheet with the details of the one that is pressed.
 * The list comes from a query; the pressed person is kept in the section's state, which the sheet
 * reads and clears on closing. While the first read is under way it reports itself as pending, so
 * that InOrder holds back what comes below.
 */
import { memo, useState } from "react"
import { useTranslation } from "react-i18next"

import { logSelectHealthcareDescription } from "@/analytics/accountEvents"
import { type StaffUser, useStaffUsersList } from "@/api/staffUsers"
import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Image } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { DEVICE_CONSTANTS } from "@/design/tokens"

import { ProDetailBottomSheet } from "../shared/ProDetailBottomSheet"
import { CardRow } from "./CardRow"
import { HomeSection, type SectionProps } from "./HomeSection"
import { Pending } from "./InOrder"

const { WINDOW_WIDTH } = DEVICE_CONSTANTS
/**
 * Leaves part of the window free beside a card, more of it on wide screens: a window of 390 gives
 * 302, one of 430 gives 286. Exactly 400 still counts as narrow.
 */
const WIDTH = WINDOW_WIDTH - (WINDOW_WIDTH > 400 ? 144 : 88)
const HEIGHT = 128
/**
 * Larger than the 128 of the column it stands in; raised by 20, it reaches 28 below a card of the
 * least height.
 */
const CIRCLE = 176

interface ProCardProps {
  staffUser: StaffUser
  onPress: () => void
}

/**
 * The spoken label leaves out an empty name or profession, so no stray comma is read.
 */
const ProCard = ({ staffUser: { name, profession, avatar }, onPress }: ProCardProps) => {
  const { t } = useTranslation()
  return (
    <Card
      minHeight={HEIGHT}
      direction="row"
      aria-label={[name, profession].filter(Boolean).join(", ")}
      onPress={onPress}
    >
      <Stack grow justify="space-between" gap={8} padding={16} paddingRight={0}>
        <Stack gap={4}>
          <Text font="bodyMdBold">{name}</Text>
          <Text font="bodySm" color="secondary">
            {profession}
          </Text>
        </Stack>
        <Stack.Row align="center">
          <Text font="bodySmBold">{t("HOME.PRO_CARDS_SECTION.CTA")}</Text>
          <Icon name="chevron_right" size={16} />
        </Stack.Row>
      </Stack>
      <Stack width={HEIGHT}>
        <Stack.Absolute
          top={-20}
          width={CIRCLE}
          height={CIRCLE}
          radius="round"
          accent="lilac"
          color="accentSecondary"
        />
        <Image source={avatar} contentFit="contain" style={{ flex: 1 }} />
      </Stack>
    </Card>
  )
}

/** Introduces the professionals who answer the family. */
export const ProCardsSection = memo(({ style }: SectionProps) => {
  const { t } = useTranslation()
  const { data: staff = [], isLoading, failureCount } = useStaffUsersList()
  const [opened, setOpened] = useState<StaffUser>()
  // After the first failed attempt it stops holding up the sections below, even if the query tries
  // again; should a later attempt succeed, the row still appears. This return has to stay below
  // the hooks, whose order must not change between renders.
  if (!staff.length) return isLoading && !failureCount ? <Pending /> : null
  const open = (staffUser: StaffUser) => {
    void logSelectHealthcareDescription()
    setOpened(staffUser)
  }
  // The sheet stands beside the section, not in a card, and stays mounted with no one selected
  // until a card is pressed.
  return (
    <>
      <HomeSection title={t("HOME.PRO_CARDS_SECTION.TITLE")} style={style}>
        <CardRow
          data={staff}
          getKey={({ id }) => String(id)}
          width={WIDTH}
          renderItem={staffUser => (
            <ProCard staffUser={staffUser} onPress={() => open(staffUser)} />
          )}
        />
      </HomeSection>
      <ProDetailBottomSheet staffUser={opened} onClose={() => setOpened(undefined)} />
    </>
  )
})
