/*
 * Offers one button for each medium, stores the answer in the flow's draft as a single flag and
 * opens the recap. The reason screen skips this step for a user without a stored phone number.
 */
import { useTranslation } from "react-i18next"

import { CONSULTATION_MEDIA, type ConsultationMedium } from "@/api/consultations"
import { Button } from "@/design/Button"
import { Stack } from "@/design/Stack"
import { useAppDispatch } from "@/store/hooks"

import { ConsultationPage } from "../ConsultationPage"
import type { BookingFlow } from "./flows"

/** Asks whether to talk by phone or by video. */
export const CommunicationTypeScreenBase = ({ flow }: { flow: BookingFlow }) => {
  const { t } = useTranslation("translation", { keyPrefix: "CONSULTATIONS.MEDIA" })
  const dispatch = useAppDispatch()
  // Returns the press handler, so calling it while rendering dispatches nothing. PHONE stores true
  // and VISIO stores false, and the flag is set before the recap opens, which reads it from the
  // draft.
  const choose = (medium: ConsultationMedium) => () => {
    dispatch(flow.creators.setPhoneOnly(medium === CONSULTATION_MEDIA.PHONE))
    flow.open.recap()
  }
  return (
    <ConsultationPage title={t("TITLE")}>
      <Stack grow justify="center">
        <Stack alignSelf="center" gap={16}>
          <Button
            size="lg"
            alignSelf="stretch"
            leftIcon={{ name: "call" }}
            label={t("PHONE")}
            onPress={choose(CONSULTATION_MEDIA.PHONE)}
          />
          <Button
            size="lg"
            alignSelf="stretch"
            leftIcon={{ name: "videocam" }}
            label={t("VISIO")}
            onPress={choose(CONSULTATION_MEDIA.VISIO)}
          />
        </Stack>
      </Stack>
    </ConsultationPage>
  )
}
