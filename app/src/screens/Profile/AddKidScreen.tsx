import { useState } from "react"

import { logAddChild } from "@/analytics/accountEvents"
import type { Kid } from "@/domain/user"
import { navigate, pop } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK, NAVIGATOR_NAMES, THERAPY_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { useAppDispatch } from "@/store/hooks"
import { remoteConfig } from "@/store/slices/remoteConfig"

import { useFindMatchingTherapies } from "../shared/therapyMatching"
import { AddKidComponent } from "./AddKidComponent"
import { hasDescription, PromotionAlert } from "./PromotionAlert"
import { type AddKidTarget, redirectAfterAdding } from "./redirectAfterAdding"

interface AddKidParams extends AddKidTarget {
  /** Where the user came from, for the analytics. */
  originScreen: string
  allowTherapyPromotion: boolean
}

const isOn = (key: string) => remoteConfig().getValue(key).asBoolean()

const AddKidScreen = () => {
  const { originScreen, allowTherapyPromotion, ...target } = useScreenParams<AddKidParams>()
  const dispatch = useAppDispatch()
  const canPromote = !!allowTherapyPromotion && !isOn("shouldCallKexo") && isOn("therapyEnable")
  const findMatchingTherapies = useFindMatchingTherapies({ enabled: canPromote })
  const [promotion, setPromotion] = useState<{ child: Kid; slug: string }>()

  const handleDefaultRedirection = (child?: Kid) => redirectAfterAdding(target, child?.id, dispatch)

  const handleSubmitKid = (child: Kid) => {
    void logAddChild({ screen: originScreen })
    const [program] = canPromote ? findMatchingTherapies({ children: [child] }) : []
    if (program && hasDescription(program.slug)) setPromotion({ child, slug: program.slug })
    else handleDefaultRedirection(child)
  }

  const handleAcceptPromotePress = () => {
    setPromotion(undefined)
    pop()
    navigate(NAVIGATOR_NAMES.THERAPY_NAVIGATOR, {
      screen: THERAPY_STACK.LANDING_SCREEN,
      params: { slug: promotion?.slug, originScreen: COMMON_SCREEN_STACK.ADD_KID_SCREEN },
    })
  }

  const handleDeclinePromotePress = () => {
    setPromotion(undefined)
    handleDefaultRedirection(promotion?.child)
  }

  return (
    <>
      <AddKidComponent onKidSubmit={handleSubmitKid} />
      <PromotionAlert
        matchingTherapySlug={promotion?.slug}
        onAcceptPress={handleAcceptPromotePress}
        onDeclinePress={handleDeclinePromotePress}
      />
    </>
  )
}

export default AddKidScreen
