/*
 * Shows the open session on top, the stored sessions below it and a timing button that floats over
 * the page. The open session and the stored list come from two separate hooks. The first decides
 * whether the save button appears and what the top card shows, the second whether the page holds
 * the history or the empty message.
 */
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { Button } from "@/design/Button"
import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useValidateLastContraction } from "@/trackers/chronometers/useValidateLastContraction"
import { SectionTitle } from "@/trackers/home/SectionTitle"
import { TrackerPage } from "@/trackers/home/TrackerPage"
import { openTool } from "@/trackers/openTool"

import { HistoryCard } from "./HistoryCard"
import { MaternityGuideLink } from "./MaternityGuideLink"
import { SaveSessionButton } from "./SaveSessionButton"
import { SessionCard } from "./SessionCard"
import { TimeContractionButton } from "./TimeContractionButton"
import { useContractionSessions } from "./useContractionSessions"

/**
 * Limits the cards rendered on this page; with 25 stored sessions, the last 5 of the list are
 * reached through the history button.
 */
const MAX_DISPLAYED_SESSIONS = 20

/**
 * Shown when the stored list is empty, even if a session is open in the card above.
 */
const NoContractionSession = () => {
  const { t } = useTranslation()
  return (
    <Card align="center" gap={16} padding={24}>
      <Icon name="custom:alarm" size={96} color="accentPrimary" />
      <Text align="center" color="secondary">
        {t("JOURNALING.CONTRACTION.EMPTY_MESSAGE")}
      </Text>
    </Card>
  )
}

const ContractionScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.CONTRACTION" })
  // The bottom inset is added to the button's own margin of 8, so an inset of 34 places it 42
  // above the screen edge.
  const { bottom } = useSafeAreaInsets()
  // Null when no session is open; SessionCard accepts that and shows placeholders.
  const session = useValidateLastContraction()
  // The slice below takes the front of this list without sorting, so the order the hook gives
  // decides which sessions are displayed.
  const list = useContractionSessions()
  return (
    <>
      <TrackerPage
        title={t("NAVBAR")}
        extraButtons={session && <SaveSessionButton />}
        top={
          <>
            <SessionCard session={session} />
            <MaternityGuideLink />
          </>
        }
        reading={list}
      >
        {list.data.length ? (
          <Stack gap={16}>
            <SectionTitle>{t("HISTORY.TITLE")}</SectionTitle>
            {list.data.slice(0, MAX_DISPLAYED_SESSIONS).map(stored => (
              <HistoryCard key={stored.id} session={stored} />
            ))}
            <Button
              variant="subtle"
              label={t("HISTORY.CTA")}
              onPress={() => openTool(JOURNALING_STACK.CONTRACTION_HISTORY_SCREEN)}
            />
          </Stack>
        ) : (
          <NoContractionSession />
        )}
        {/* Keeps the last content clear of the floating button. */}
        <Stack height={84} />
      </TrackerPage>
      <Stack position="absolute" bottom={bottom + 8} alignSelf="center">
        <TimeContractionButton />
      </Stack>
    </>
  )
}

export default ContractionScreen
