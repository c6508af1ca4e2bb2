/*
 * Lays out the recap: an introduction, the summary card, and a footer with the confirm button
 * above the legal text. It keeps no booking state and starts nothing itself. The caller passes the
 * values, the handler and the busy flags, and can render alerts through the children.
 */
import type { ReactNode } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { Text } from "@/design/Text"
import type { Kid } from "@/domain/user"
import type { BookingDraft } from "@/store/slices/bookingDraft"

import { ConsultationPage } from "../ConsultationPage"
import { ConsultationRecapCard } from "./ConsultationRecapCard"

interface ConsultationRecapScreenBaseProps {
  /**
   * Just the fields that the card shows, so a caller doesn't need a whole draft.
   */
  appointment: Pick<BookingDraft, "startDate" | "reason" | "phoneOnly">
  /**
   * When missing, the card shows a general label and a pictogram instead.
   */
  selectedChild?: Kid
  onValidateConsultation: () => void
  /**
   * Affects the button alone. Being separate from isBooking, it can show a spinner while going
   * back is still possible; the consultation recap passes the same value for both.
   */
  isCtaLoading: boolean
  /** Disables going back. */
  isBooking: boolean
  /** Alerts over the page. */
  children?: ReactNode
}

export const ConsultationRecapScreenBase = ({
  appointment: { startDate, reason, phoneOnly },
  selectedChild,
  onValidateConsultation,
  isCtaLoading,
  isBooking,
  children,
}: ConsultationRecapScreenBaseProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "CONSULTATIONS.RECAP" })
  return (
    <ConsultationPage
      title={t("TITLE")}
      isBusy={isBooking}
      footer={
        <>
          <Button
            size="lg"
            alignSelf="stretch"
            testID="confirmConsultation"
            label={t("BUTTON")}
            isLoading={isCtaLoading}
            onPress={onValidateConsultation}
          />
          <Text font="bodySm" align="center">
            {t("LEGAL")}
          </Text>
        </>
      }
    >
      <Text>{t("MESSAGE")}</Text>
      <ConsultationRecapCard
        selectedChild={selectedChild}
        startDate={startDate}
        reason={reason}
        phoneOnly={phoneOnly}
      />
      {children}
    </ConsultationPage>
  )
}
