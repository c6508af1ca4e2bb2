/*
 * Tells the user that another chronometer is in the way and offers to go to it. The type of the
 * conflict picks both the texts and the screen, and the child's id goes along so that the screen
 * opens for that child.
 */
import { useTranslation } from "react-i18next"

import { AlertModal } from "@/design/overlays/AlertModal"
import { navigate } from "@/navigation/navigate"
import { JOURNALING_STACK, NAVIGATOR_NAMES } from "@/navigation/routes"

import type { ChronoConflict } from "./useChronoConflictAlert"

/**
 * Each type leads to the other one's screen: with `breastfeed` it is the sleep that runs, and the
 * reverse.
 */
const CONFLICTS = {
  breastfeed: { texts: "BREASTFEEDING", screen: JOURNALING_STACK.SLEEP_SCREEN },
  sleep: { texts: "SLEEP", screen: JOURNALING_STACK.CHILD_FEED_SCREEN },
}

/** Leads to the chronometer that is running. */
export const ChronoConflictAlert = ({
  isVisible,
  onClose,
  type,
  childId,
}: ChronoConflict & { isVisible: boolean; onClose: () => void }) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.ALERT_SWITCH_CHRONO" })
  const { texts, screen } = CONFLICTS[type]
  return (
    <AlertModal
      isVisible={isVisible}
      onClose={onClose}
      title={t(`${texts}.TITLE`)}
      description={t(`${texts}.DESC`)}
      primaryAction={{
        label: t("CTA.SAVE"),
        onPress: () => {
          navigate(NAVIGATOR_NAMES.JOURNALING_NAVIGATOR, { screen, params: { childId } })
          onClose()
        },
      }}
    />
  )
}
