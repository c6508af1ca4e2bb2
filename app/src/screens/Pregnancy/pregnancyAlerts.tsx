/*
 * Holds the alerts of the pregnancy form: the child is born, the pregnancy has ended, and changes
 * are unsaved. They send no requests themselves; visibility, pending state and failure come from
 * the parent, and the user's choice goes back through callbacks. EndPregnancyModal alone has state
 * of its own, because it asks two questions in a row.
 */
import { useEffect, useState } from "react"
import { useTranslation } from "react-i18next"

import { getFailureKey } from "@/api/http/failureTexts"
import { DatePicker } from "@/design/inputs/DatePicker"
import { AlertModal } from "@/design/overlays/AlertModal"
import { usePopup } from "@/design/overlays/Popup"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { getDayText } from "@/domain/dates"

interface AlertProps {
  isVisible: boolean
  onClose: () => void
}

/**
 * Cancelling and closing do the same. Pressing on calls onPress without onClose, so the parent has
 * to close the alert.
 */
export const ChildBornModal = ({ onPress, ...props }: AlertProps & { onPress: () => void }) => {
  const { t } = useTranslation("translation", { keyPrefix: "ADD_KID.MODAL.IS_BORN" })
  return (
    <AlertModal
      {...props}
      title={t("TITLE")}
      primaryAction={{ label: t("CONTINUE_BUTTON"), onPress }}
      secondaryAction={{ label: t("CANCEL_BUTTON"), onPress: props.onClose }}
    />
  )
}

export interface EndOfPregnancy {
  /** Keeps the pregnancy in the cycle history. */
  keepInCycleData: boolean
  endDate: string
}

interface EndPregnancyModalProps extends AlertProps {
  onConfirm: (end: EndOfPregnancy) => void
  pregnancyStart?: string
}

/** Asks whether to keep the pregnancy in the cycle history, then when it ended. */
export const EndPregnancyModal = ({
  isVisible,
  onClose,
  onConfirm,
  pregnancyStart,
}: EndPregnancyModalProps) => {
  const { t } = useTranslation()
  const text = (name: string) => t(`PROFILE.PREGNANCY.END_PREGNANCY.${name}`)
  // Undefined means not yet answered and selects the first step. False is a real answer, so a
  // plain truth check would ask the question again after "discard".
  const [keepInCycleData, setKeepInCycleData] = useState<boolean>()
  const [endDate, setEndDate] = useState(getDayText())

  // Clears the answers before closing. The parent keeps this component mounted while it is hidden,
  // so they would otherwise still be there at the next opening.
  const close = () => {
    setKeepInCycleData(undefined)
    setEndDate(getDayText())
    onClose()
  }

  // Shared by both steps, so the change from question to date looks like one alert.
  const common = { isVisible, onClose: close, pictogram: { name: "Conversation" } } as const
  if (keepInCycleData === undefined)
    return (
      <AlertModal
        {...common}
        title={t("ADD_KID.MODAL.PREGNANCY_STOPPED.TITLE")}
        description={text("KEEP_CYCLE_DATA_QUESTION")}
        inlineActions={false}
        primaryAction={{ label: text("KEEP"), onPress: () => setKeepInCycleData(true) }}
        secondaryAction={{ label: text("DISCARD"), onPress: () => setKeepInCycleData(false) }}
      />
    )
  // The second step, reached after either answer. The picker's bounds start at the beginning of
  // the pregnancy, if that is known.
  return (
    <AlertModal
      {...common}
      title={text("END_DATE_TITLE")}
      description={
        <Stack alignSelf="stretch">
          <DatePicker
            mode="date"
            value={endDate}
            minimumDate={pregnancyStart}
            maximumDate={getDayText()}
            accessibilityLabel={text("END_DATE_TITLE")}
            testID="endDate"
            showIdleBorder
            onChange={setEndDate}
          />
        </Stack>
      }
      primaryAction={{
        label: t("ADD_KID.MODAL.PREGNANCY_STOPPED.CONTINUE_BUTTON"),
        // Past the check above, keepInCycleData is a boolean for the type checker too. Closing is
        // left to the parent.
        onPress: () => onConfirm({ keepInCycleData, endDate }),
      }}
      secondaryAction={{ label: t("COMMON.CANCEL"), onPress: close }}
    />
  )
}

/** Tells a failure above the alert that it stands in: the screen's own toasts lie behind. */
const FailureAbove = ({ failure }: { failure: unknown }) => {
  const { t } = useTranslation()
  const displayText = usePopup()
  // Runs again when the failure changes, so a second attempt that fails with a new error is told
  // again. When the failure is cleared, the effect runs but shows nothing.
  useEffect(() => {
    if (failure) displayText(t(getFailureKey(failure)), "error")
  }, [failure, displayText, t])
  // Renders nothing; it is a component so that usePopup is called from inside the alert.
  return null
}

interface ModalSaveChangesProps extends AlertProps {
  onPress: () => void
  isSubmitting: boolean
  failure: unknown
}

/**
 * While the request runs, the alert has no close handler and "later" is disabled, so the user
 * cannot leave halfway through a save. Otherwise closing and "later" do the same, which on the
 * detail screen means leaving without saving.
 */
export const ModalSaveChanges = ({
  isVisible,
  onClose,
  onPress,
  isSubmitting,
  failure,
}: ModalSaveChangesProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "ADD_KID.MODAL.SAVE" })
  return (
    <AlertModal
      isVisible={isVisible}
      onClose={isSubmitting ? undefined : onClose}
      title={t("TITLE")}
      description={
        <>
          <Text align="center">{t("DESCRIPTION")}</Text>
          <FailureAbove failure={failure} />
        </>
      }
      primaryAction={{ label: t("CTA"), onPress, isLoading: isSubmitting }}
      secondaryAction={{ label: t("LATER"), onPress: onClose, disabled: isSubmitting }}
    />
  )
}
