/*
 * Draws the pages that stand between a session's contents: before an exercise, after a chapter and
 * at the session's end. All three fill one centred frame with an icon, a title and a card of their
 * own. They hold no state and report presses to the owner.
 */
import type { PropsWithChildren } from "react"
import { useTranslation } from "react-i18next"

import type { TherapyContent } from "@/api/therapyRecords"
import { Icon, type IconName } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { ChatCard } from "../sessions/ChatCard"
import { SessionContent } from "../sessions/SessionContent"
import { ListTile } from "../start/ListTile"
import { type SessionRhythm, useRhythm } from "../useRhythm"
import type { PageProps } from "./ArticleContent"
import { CloseButton } from "./CloseButton"

/**
 * Common to the three pages, whose keys go on from here with their own group, such as
 * END_CHAPTER.TITLE.
 */
const KEYS = { keyPrefix: "THERAPY.DEFAULT.SESSION_CONTENT" }

type FrameProps = PropsWithChildren<{ top: number; icon: IconName; title: string }>

/**
 * Short content is centred because the container grows to the full height; longer content, for
 * instance with large text, scrolls instead. The content begins 64 below the inset and the close
 * button 16 below it, which leaves the button 48 before the two would meet.
 */
const Frame = ({ top, icon, title, children }: FrameProps) => (
  <Stack.Scroll
    grow
    gap={32}
    padding={32}
    paddingTop={top + 64}
    align="center"
    contentContainerStyle={{ flexGrow: 1, justifyContent: "center" }}
  >
    <Icon name={icon} size={160} color="accentPrimary" />
    <Text font="h1" align="center" role="heading">
      {title}
    </Text>
    {children}
  </Stack.Scroll>
)

/**
 * The content that follows is passed in by the owner; this page doesn't look it up in the
 * workflow.
 */
type PreActivityProps = PageProps & { nextContent: TherapyContent; onContentPress: () => void }

/** Before the first exercise. */
export const PreActivity = ({
  top,
  onBackPress,
  nextContent,
  onContentPress,
}: PreActivityProps) => {
  // Takes the shared prefix, so the key in the title below starts at the page's own group.
  const { t } = useTranslation("translation", KEYS)
  // Only what the row needs to present the exercise. Its state is fixed to the default one, so the
  // row doesn't reflect whether the content is already done.
  const { type, title, isTraining } = nextContent
  return (
    <>
      <Frame top={top} icon="custom:woman_walking" title={t("PRE_ACTIVITY.TITLE")}>
        <Stack color="primary" radius="md" padding={16} alignSelf="stretch">
          <SessionContent
            type={type}
            title={title}
            isTraining={isTraining}
            state="default"
            onPress={onContentPress}
          />
        </Stack>
      </Frame>
      <CloseButton top={top + 16} onPress={onBackPress} />
    </>
  )
}

/**
 * The icon may be null or left out; it is handed to the tile as it comes.
 */
type EndChapterProps = PageProps & { chapterTitle: string; icon?: string | null }

/**
 * Names the finished chapter in a tile without a press handler: the page itself offers only the
 * close button.
 */
export const EndChapter = ({ top, onBackPress, chapterTitle, icon }: EndChapterProps) => {
  const { t } = useTranslation("translation", KEYS)
  return (
    <>
      <Frame top={top} icon="custom:high_five" title={t("END_CHAPTER.TITLE")}>
        <ListTile label={chapterTitle} iconUri={icon} style={{ alignSelf: "stretch" }} />
      </Frame>
      <CloseButton top={top + 16} onPress={onBackPress} />
    </>
  )
}

/**
 * Takes only the inset from the page props: without a back handler this page has no close button,
 * unlike the other two.
 */
type EndSessionProps = SessionRhythm & Pick<PageProps, "top"> & { onChatCardPress: () => void }

export const EndSession = ({ top, daysBetweenSessions, onChatCardPress }: EndSessionProps) => {
  const { t } = useTranslation("translation", KEYS)
  // Gives the title its interpolation values, so the wording can follow the programme's interval
  // between sessions.
  const rhythm = useRhythm(daysBetweenSessions)
  return (
    <Frame top={top} icon="custom:high_five" title={t("END_SESSION.TITLE", rhythm)}>
      <ChatCard
        title={t("END_SESSION.CHAT_CARD.TITLE")}
        details={t("END_SESSION.CHAT_CARD.DETAILS")}
        onPress={onChatCardPress}
      />
    </Frame>
  )
}
