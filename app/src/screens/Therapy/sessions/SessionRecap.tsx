/*
 * Draws a session as a card in three forms: open with its chapters, read-only for a programme that
 * isn't followed, and locked until its day. All three share one header, which shows progress or an
 * opening date only if it is given. Presses are handed up to the caller: a chapter reports the
 * index of a content, and the open card adds the index of the chapter.
 */
import { memo, type ReactNode } from "react"
import { useTranslation } from "react-i18next"
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native"

import type { LandingSession } from "@/api/therapyRecords"
import { Button } from "@/design/Button"
import { Card } from "@/design/Card"
import { Collapsable } from "@/design/Collapsible"
import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { borderRadius, colorTokens } from "@/design/tokens"
import { localDate } from "@/domain/dates"

import type { DashboardSession } from "../schedule"
import { type SessionRhythm, useRhythm } from "../useRhythm"
import { Chapter } from "./Chapter"
import { FINISHED } from "./chapterProgress"
import { VideoCard } from "./VideoCard"

const KEYS = { keyPrefix: "THERAPY.DEFAULT.DASHBOARD.TABS.SESSIONS" }
/**
 * The icon asks for exactly 100 before rounding, so it doesn't appear at 99.6.
 */
const Progress = ({ progress }: { progress: number }) => {
  const { t } = useTranslation("translation", KEYS)
  return (
    <Stack.Row gap={4} align="center">
      {progress === 100 && (
        <Icon name="check_circle_fill" size={16} accent="mandarin" color="accentPrimary" />
      )}
      <Text>{t("PROGRESS", { value: Math.round(progress) })}</Text>
    </Stack.Row>
  )
}

/**
 * daysBetweenSessions comes in through SessionRhythm; useRhythm turns it into the values that the
 * title's text is filled with.
 */
interface HeaderProps extends SessionRhythm {
  sessionNumber: number
  progress?: number
  /** As it is read. */
  unlockDate?: string
}

/**
 * Progress defaults to 0, and 0 is hidden, so the read-only and the locked card show none, and
 * neither does an open session that hasn't been started.
 */
const Header = ({ sessionNumber, progress = 0, unlockDate, daysBetweenSessions }: HeaderProps) => {
  const { t } = useTranslation("translation", KEYS)
  const rhythm = useRhythm(daysBetweenSessions)
  return (
    <Stack grow gap={4}>
      <Text font="h3" role="heading">
        {t("TITLE", { number: sessionNumber, ...rhythm })}
      </Text>
      {progress > 0 && <Progress progress={progress} />}
      {unlockDate && <Text color="secondary">{t("AVAILABILITY", { date: unlockDate })}</Text>}
    </Stack>
  )
}

interface SessionRecapProps extends SessionRhythm {
  session: DashboardSession
  current: boolean
  onVideoPress: () => void
  /**
   * The content comes first and the chapter second, both as places counted from 0, not as their
   * order values.
   */
  onContentPress?: (contentIndex: number, chapterIndex: number) => void
  onCTAPress: () => void
}

/** A session that is open: its film, its chapters, and the way to go on. */
export const SessionRecap = ({
  session,
  current,
  daysBetweenSessions,
  onVideoPress,
  onContentPress,
  onCTAPress,
}: SessionRecapProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "THERAPY.DEFAULT.DASHBOARD.CTA" })
  const rhythm = useRhythm(daysBetweenSessions)
  const { order, progress, chapters } = session
  // The current session is unfolded when it mounts; the prop is named for the mount, and the
  // header toggles the card from then on. The button needs a current session that is below
  // FINISHED. It reads START at a progress of 0 and RESUME above it. Without onContentPress the
  // chapters get undefined rather than an empty handler.
  return (
    <Collapsable
      mountOpened={current}
      toggleStrategy="header"
      style={styles.card}
      contentContainerStyle={styles.content}
      Header={
        <Header
          sessionNumber={order}
          progress={progress}
          daysBetweenSessions={daysBetweenSessions}
        />
      }
    >
      <VideoCard {...session} onPress={onVideoPress} />
      {chapters.map(({ title, content, order: place }, chapterIndex) => (
        <Chapter
          key={place}
          title={title}
          content={content}
          onContentPress={onContentPress && (index => onContentPress(index, chapterIndex))}
        />
      ))}
      {current && progress < FINISHED && (
        <Button
          size="lg"
          alignSelf="stretch"
          leftIcon={{ name: "play_arrow_fill" }}
          label={t(progress > 0 ? "RESUME" : "START", rhythm)}
          onPress={onCTAPress}
        />
      )}
    </Collapsable>
  )
}

/**
 * The session's fields are props of their own here, not one session object as in the open card.
 * What isn't taken out by name goes on to the video card.
 */
type SessionRecapReadonlyProps = SessionRhythm &
  LandingSession & { style?: StyleProp<ViewStyle>; children?: ReactNode }

/** A session of a programme that isn't followed yet. */
export const SessionRecapReadonly = ({
  order,
  chapters,
  daysBetweenSessions,
  style,
  ...session
}: SessionRecapReadonlyProps) => (
  <Card
    color="transparent"
    borderWidth={1}
    borderColor="subtle"
    padding={16}
    gap={24}
    style={style}
  >
    <Stack.Row>
      <Header sessionNumber={order} daysBetweenSessions={daysBetweenSessions} />
    </Stack.Row>
    <VideoCard {...session} disabled />
    {chapters.map(({ title, content, order: place }) => (
      <Chapter key={place} title={title} content={content} disabled />
    ))}
  </Card>
)

// Skips a render while each prop is identical to the one before. An inline style or a chapters
// array that is rebuilt on each render would undo that.
SessionRecapReadonly.Memo = memo(SessionRecapReadonly)

interface SessionRecapUnavailableProps extends SessionRhythm {
  sessionNumber: number
  /**
   * The plain day, as the schedule gives it. The card formats it with the day first before it
   * reaches the header, which prints its unlockDate as it stands.
   */
  unlockDate: string
}

/** A session that opens later. */
export const SessionRecapUnavailable = ({
  sessionNumber,
  unlockDate,
  daysBetweenSessions,
}: SessionRecapUnavailableProps) => (
  <Card padding={16} direction="row">
    <Header
      sessionNumber={sessionNumber}
      unlockDate={localDate(unlockDate).format("DD/MM/YYYY")}
      daysBetweenSessions={daysBetweenSessions}
    />
  </Card>
)

/**
 * Serves the open card only, since Collapsable takes styles where Card takes props. Its padding of
 * 16 and gap of 24 equal those of the read-only card, so a change to one should be made to both.
 */
const styles = StyleSheet.create({
  card: {
    padding: 16,
    borderRadius: borderRadius.xl,
    backgroundColor: colorTokens.surface.primary,
  },
  content: { gap: 24, paddingTop: 24 },
})
