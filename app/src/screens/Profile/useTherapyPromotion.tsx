/*
 * Decides whether to interrupt the user with a programme offer after a family member was added.
 * The caller passes promote the next step as goOn, and renders promotionAlert. Either goOn runs at
 * once, or it is kept until the user declines; accepting leads to the programme instead and drops
 * it.
 */
import { useState } from "react"

import { navigate, pop } from "@/navigation/navigate"
import { NAVIGATOR_NAMES, THERAPY_STACK } from "@/navigation/routes"
import { remoteConfig } from "@/store/slices/remoteConfig"

import { type Family, useFindMatchingTherapies } from "../shared/therapyMatching"
import { hasDescription, PromotionAlert } from "./PromotionAlert"

const isOn = (key: string) => remoteConfig().getValue(key).asBoolean()

interface TherapyPromotionOptions {
  isAllowed?: boolean
  /** The screen that offers the programme. The programme replaces it. */
  originScreen: string
}

/** Offers a programme that suits a new family member, or continues at once. */
export const useTherapyPromotion = ({ isAllowed, originScreen }: TherapyPromotionOptions) => {
  // An absent isAllowed counts as no. Both remote switches must agree too: the first has to be off
  // and the second on.
  const canPromote = !!isAllowed && !isOn("shouldCallKexo") && isOn("therapyEnable")
  const findMatchingTherapies = useFindMatchingTherapies({ enabled: canPromote })
  // The callback is stored inside an object, because a bare function given to a state setter would
  // be called as an updater.
  const [promotion, setPromotion] = useState<{ slug: string; goOn: () => void }>()

  const promote = (family: Family, goOn: () => void) => {
    // Only the first match is considered. With none, or with one that has no text, the flow
    // continues without a dialog.
    const [program] = canPromote ? findMatchingTherapies(family) : []
    if (program && hasDescription(program.slug)) setPromotion({ slug: program.slug, goOn })
    else goOn()
  }

  const accept = () => {
    // This render's promotion stays readable below, as the setter only affects the next render.
    setPromotion(undefined)
    // Takes the offering screen away first, so going back from the programme doesn't return to it.
    pop()
    navigate(NAVIGATOR_NAMES.THERAPY_NAVIGATOR, {
      screen: THERAPY_STACK.LANDING_SCREEN,
      params: { slug: promotion?.slug, originScreen },
    })
  }

  const decline = () => {
    setPromotion(undefined)
    promotion?.goOn()
  }

  return {
    promote,
    promotionAlert: (
      <PromotionAlert
        matchingTherapySlug={promotion?.slug}
        onAcceptPress={accept}
        onDeclinePress={decline}
      />
    ),
  }
}
