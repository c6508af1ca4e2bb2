import type { ReactNode } from "react"
import { useTranslation } from "react-i18next"

import type { ChildFeed } from "@/api/childFeeding"
import { Card } from "@/design/Card"
import { Icon, type IconName } from "@/design/Icon/Icon"
import { Pictogram, type PictogramProps } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { localDate } from "@/domain/dates"
import type { Kid } from "@/domain/user"
import { useHasCurrentBreastfeed, useIsRunningBreastfeed } from "@/trackers/useBreastfeedTimer"

import { BreastfeedTimeText } from "./BreastfeedTimeText"

const OLDEST_LAST_FEED = 2 * 24 * 60 * 60 * 1000

interface FeedCardProps {
  pictogram: PictogramProps
  label: string
  /** The time, below the label. */
  children: ReactNode
  icon: IconName
  onPress: () => void
}

const FeedCard = ({ pictogram, label, children, icon, onPress }: FeedCardProps) => (
  <Card direction="row" align="center" gap={16} padding={16} onPress={onPress}>
    <Pictogram {...pictogram} size={40} />
    <Stack grow gap={4}>
      <Text>{label}</Text>
      {children}
    </Stack>
    <Icon name={icon} />
  </Card>
)

const LastMeasure = ({ feed, onPress }: { feed: ChildFeed; onPress: () => void }) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.FEED.LAST_MEASURE" })
  const isBottle = feed.type === "BOTTLE"
  return (
    <FeedCard
      pictogram={
        isBottle ? { name: "BabyBottle", accent: "mandarin" } : { name: "Breast", accent: "lilac" }
      }
      label={t(isBottle ? "BABY_BOTTLE" : "BREASTFEED")}
      icon="add_circle_fill"
      onPress={onPress}
    >
      <Text font="bodyMdBold">{localDate(feed.date).fromNow()}</Text>
    </FeedCard>
  )
}

const ActiveSession = ({ childId, onPress }: { childId: number; onPress: () => void }) => {
  const { t } = useTranslation()
  return (
    <FeedCard
      pictogram={{ name: "Teat" }}
      label={t("JOURNALING.FEED.ACTIVE_SESSION")}
      icon="chevron_right"
      onPress={onPress}
    >
      <BreastfeedTimeText childId={childId} />
    </FeedCard>
  )
}

interface CurrentFeedCardProps {
  selectedChild: Kid
  /** The newest feed that isn't in the future. */
  lastFeed?: ChildFeed
  /** Receives the kind of the feed on show. */
  onPress: (type: ChildFeed["type"]) => void
}

/** The breastfeed in progress, else the last feed while it still matters. */
export const CurrentFeedCard = ({ selectedChild, lastFeed, onPress }: CurrentFeedCardProps) => {
  const isRunning = useIsRunningBreastfeed(selectedChild.id)
  const holdsTime = useHasCurrentBreastfeed(selectedChild.id)
  if (holdsTime)
    return <ActiveSession childId={selectedChild.id} onPress={() => onPress("BREAST")} />
  const isRecent = lastFeed && Date.now() - lastFeed.date <= OLDEST_LAST_FEED
  return isRecent && !isRunning ? (
    <LastMeasure feed={lastFeed} onPress={() => onPress(lastFeed.type)} />
  ) : null
}
