/*
 * Shows the details about the partner as a scrolled text, with a button below that opens the
 * partner's website.
 */
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { Markdown } from "@/design/markdown/Markdown"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { ConsultationPage } from "../ConsultationPage"
import { openNuvo } from "./openNuvo"

const NuvoDetails = () => {
  const { t } = useTranslation("translation", { keyPrefix: "CONSULTATIONS" })
  // The flag chooses which of the two addresses openNuvo opens. A caller that leaves it out is
  // treated as coming from the chat.
  const { isFromChat = true } = useScreenParams(COMMON_SCREEN_STACK.NUVO_DETAILS)
  return (
    <ConsultationPage
      title={t("NUVO_DETAILS.NAV_TITLE")}
      footer={
        <Button
          size="lg"
          alignSelf="stretch"
          label={t("NUVO.BUTTON")}
          onPress={() => openNuvo(isFromChat)}
        />
      }
    >
      <Markdown content={t("NUVO_DETAILS.TEXT")} />
    </ConsultationPage>
  )
}

export default NuvoDetails
