/*
 * Gives the texts at the end of the onboarding a common frame: a title, the content and a button
 * that continues. The button doesn't depend on the children, so it works while they load or after
 * they fail.
 */
import type { PropsWithChildren } from "react"
import { useTranslation } from "react-i18next"

import { NoContent } from "@/content/NoContent"
import { Button } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { ONBOARDING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { useDisableBackButton } from "../../shared/backButton"
import { ScrollPage } from "../../shared/ScrollPage"

export interface EndOnboardingParams {
  onNext: () => void
}

export const NothingToRead = () => (
  <NoContent
    iconName="custom:health_pro_shrug"
    title=""
    description={useTranslation().t("GLOBAL.NO_RESOURCE.DESCRIPTION_ALL_CONTENT")}
    style={{ marginVertical: "auto" }}
  />
)

/**
 * Shows a text at the end of the onboarding. The user can continue without it if it doesn't load.
 */
export const EndOnboardingPage = ({ title, children }: PropsWithChildren<{ title: string }>) => {
  const { t } = useTranslation()
  // ContentIntro hands onNext over as a route param. The pages for the pregnancy week and the
  // child's month use this frame too, and receive a param of the same shape.
  const { onNext } = useScreenParams(ONBOARDING_STACK.END_ONBOARDING_FERTI_TIP_SCREEN)
  useDisableBackButton()
  return (
    <ScrollPage>
      <NavBar title={title} noIcon />
      {children}
      <Button
        size="lg"
        alignSelf="stretch"
        marginTop="auto"
        label={t("END_ONBOARDING_ADDED_VALUE_ACTION.CONTENT.NEXT")}
        onPress={onNext}
      />
    </ScrollPage>
  )
}
