import { useState } from "react"
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { useCheckIfPregnant } from "@/api/content/categories"
import { Button } from "@/design/Button"
import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { IconButton } from "@/design/IconButton"
import { AlertModal } from "@/design/overlays/AlertModal"
import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK, JOURNALING_STACK } from "@/navigation/routes"
import { useAppDispatch, useAppStore } from "@/store/hooks"
import { useLocale } from "@/store/localeHooks"
import { isBeingTimed } from "@/store/slices/contractionTimer"
import { lastContractionCreators } from "@/store/slices/lastContraction"
import { useValidateLastContraction } from "@/trackers/chronometers/useValidateLastContraction"
import { SectionTitle } from "@/trackers/home/SectionTitle"
import { TrackerPage } from "@/trackers/home/TrackerPage"
import { openTool } from "@/trackers/openTool"

import { EndContractionButton, StartContractionButton } from "./ContractionButton"
import { HistoryCard } from "./HistoryCard"
import { getMaternityGuide } from "./maternityGuide"
import { SessionCard } from "./SessionCard"
import { useContractionSessions } from "./useContractionSessions"

const MAX_DISPLAYED_SESSIONS = 20

/** Closes the series: the next contraction begins another. */
const SaveSessionButton = () => {
  const { t } = useTranslation("translation", {
    keyPrefix: "JOURNALING.CONTRACTION.RELOAD_MODAL",
  })
  const dispatch = useAppDispatch()
  const [isAsking, setIsAsking] = useState(false)
  const close = () => setIsAsking(false)
  return (
    <>
      <IconButton
        name="refresh"
        variant="secondary"
        accessibilityLabel={t("SAVE")}
        onPress={() => setIsAsking(true)}
      />
      <AlertModal
        isVisible={isAsking}
        onClose={close}
        title={t("TITLE")}
        description={t("DESCRIPTION")}
        primaryAction={{
          label: t("SAVE"),
          onPress: () => {
            close()
            dispatch(lastContractionCreators.reset())
          },
        }}
        secondaryAction={{ label: t("LATER"), onPress: close }}
      />
    </>
  )
}

const ContractionHelp = () => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.CONTRACTION.INFO" })
  const slug = getMaternityGuide(useLocale().locale)
  return (
    <Pressable
      role="link"
      feedback="opacity"
      padding={12}
      onPress={() => navigate(COMMON_SCREEN_STACK.GUIDE_SLIDER, { slug })}
    >
      <Text font="bodyMdBold" align="center">
        <Text font="bodyMdBold" color="accentPrimary">
          {t("DESCRIPTION")}
        </Text>
        {t("DESCRIPTION2")}
      </Text>
    </Pressable>
  )
}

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

const openBreathing = () => openTool(JOURNALING_STACK.CONTRACTION_BREATHING_SCREEN)

/** Starts a contraction, or leads back to the one that was being timed when the app was closed. */
const TimeContractionButton = () => {
  const { getState } = useAppStore()
  const isPregnant = useCheckIfPregnant()
  const [isInterrupted, setIsInterrupted] = useState(() =>
    isBeingTimed(getState().contractionTimer),
  )
  return isInterrupted ? (
    <EndContractionButton
      onPress={() => {
        setIsInterrupted(false)
        openBreathing()
      }}
    />
  ) : (
    <StartContractionButton disabled={!isPregnant} onPress={openBreathing} />
  )
}

const ContractionScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.CONTRACTION" })
  const { bottom } = useSafeAreaInsets()
  const session = useValidateLastContraction()
  const list = useContractionSessions()
  return (
    <>
      <TrackerPage
        title={t("NAVBAR")}
        extraButtons={session && <SaveSessionButton />}
        top={
          <>
            <SessionCard session={session} />
            <ContractionHelp />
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
        {/* The floating button hides nothing. */}
        <Stack height={84} />
      </TrackerPage>
      <Stack position="absolute" bottom={bottom + 8} alignSelf="center">
        <TimeContractionButton />
      </Stack>
    </>
  )
}

export default ContractionScreen
