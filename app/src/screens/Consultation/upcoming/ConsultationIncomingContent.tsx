/*
 * Shows one booked consultation and what can still be done with it. The outer component loads it
 * by id and replaces the card with a notice if it is gone; the inner one chooses the notices and
 * buttons from the consultation's type and start. A timer re-checks whether the video call is
 * open, so the join button becomes usable while the user waits on the screen.
 */
import { useEffect, useState } from "react"
import { useTranslation } from "react-i18next"

import { type Consultation, useConsultationDetail } from "@/api/consultations"
import { useScreenFocus } from "@/api/http/screenFocus"
import { Button } from "@/design/Button"
import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Loaded } from "@/design/Loaded"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { CONSULTATION_STACK, NAVIGATOR_NAMES } from "@/navigation/routes"
import { useAppSelector } from "@/store/hooks"

import { ConsultationRecapCard } from "../booking/ConsultationRecapCard"
import { AddToCalendarButton } from "./AddToCalendarButton"
import { CancelConsultationButton } from "./CancelConsultationButton"
import { canCancel, checkIfActive } from "./consultationTimes"

/**
 * The longest wait, in milliseconds, between the opening of a call and the check that notices it,
 * while the screen is focused.
 */
const TEST_INTERVAL = 15_000

/** Turns true when the call can be joined. */
const useIsActive = (start: Date) => {
  const isFocused = useScreenFocus()
  // Checked at once for the first render, so a call that is already open does not start with a
  // disabled button.
  const [isActive, setIsActive] = useState(() => checkIfActive(start))
  // The effect depends on this number rather than on the `Date`, as a new object for the same
  // moment would restart the timer.
  const time = start.getTime()
  useEffect(() => {
    // No timer runs while the screen is out of focus; the check made on return catches up with the
    // time missed.
    if (!isFocused) return
    const test = () => {
      // Only ever sets true. For a start at 10:00 the check passes just after 9:55, so the button
      // is enabled by about 9:55:15.
      if (checkIfActive(new Date(time))) setIsActive(true)
    }
    test()
    const timer = setInterval(test, TEST_INTERVAL)
    return () => clearInterval(timer)
  }, [isFocused, time])
  return isActive
}

const InfoHeader = ({ text }: { text: string }) => (
  <Card color="subtle" direction="row" align="center" gap={8} padding={16}>
    <Icon name="info" size={32} />
    <Text grow>{text}</Text>
  </Card>
)

const goToVisioScreen = (visioId: string) =>
  navigate(NAVIGATOR_NAMES.CONSULTATION_NAVIGATOR, {
    screen: CONSULTATION_STACK.VISIO_CONF_SCREEN,
    params: { visioId },
  })

interface ContentProps {
  consultation: Consultation
  /** Called when the user has confirmed the cancellation. */
  onCancelPress: () => void
  isCancelling: boolean
}

/**
 * A phone consultation has no join button. A video one needs an open call, a `visioCode` and no
 * cancellation under way. The cancel button is left out from 24 hours before the start: for Friday
 * at 10:00, it is last offered just before Thursday at 10:00.
 */
const Content = ({ consultation, onCancelPress, isCancelling }: ContentProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "CONSULTATIONS.EVENT" })
  const { child, start, reason, phoneOnly, visioCode } = consultation
  const isActive = useIsActive(start)
  // Uses `||` so that an empty number in the profile also falls back to the one used to sign in.
  const phoneNumber = useAppSelector(({ user, auth }) => user.data.phone || auth.phone)
  return (
    <Stack gap={20}>
      {phoneOnly && <InfoHeader text={t("HEADER_TEXT.PHONE", { phoneNumber })} />}
      {!phoneOnly && !isActive && <InfoHeader text={t("HEADER_TEXT.VISIO")} />}
      <ConsultationRecapCard
        selectedChild={child}
        startDate={start}
        reason={reason}
        phoneOnly={phoneOnly}
      />
      <Stack gap={16}>
        {!phoneOnly && (
          <Button
            size="lg"
            alignSelf="stretch"
            label={t("BUTTON")}
            disabled={!isActive || isCancelling || !visioCode}
            onPress={() => visioCode && goToVisioScreen(visioCode)}
          />
        )}
        <AddToCalendarButton variant="ghost" size="lg" consultation={consultation} />
        {canCancel(start) && (
          <CancelConsultationButton onPress={onCancelPress} isLoading={isCancelling} />
        )}
      </Stack>
    </Stack>
  )
}

type ConsultationIncomingContentProps = Omit<ContentProps, "consultation"> & {
  consultationId?: number
}

/** A booked consultation, with buttons to join it, add it to the calendar or cancel it. */
export const ConsultationIncomingContent = ({
  consultationId,
  ...actions
}: ConsultationIncomingContentProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "CONSULTATIONS.EVENT" })
  // `isGone` is taken out because it is handled before `Loaded`, which deals with the other states
  // of the reading.
  const { isGone, ...reading } = useConsultationDetail(consultationId)
  if (isGone) return <InfoHeader text={t("CANCELLED")} />
  return (
    <Loaded reading={reading}>
      {reading.data && <Content consultation={reading.data} {...actions} />}
    </Loaded>
  )
}
