import { canGoBack, goBack, navigate } from "@/navigation/navigate"
import { JOURNALING_STACK, NAVIGATOR_NAMES } from "@/navigation/routes"

import { type ModalOrigin, NoChildModal } from "../Tools/NoChildModal"

const leave = () => {
  if (canGoBack()) goBack()
  else
    navigate(NAVIGATOR_NAMES.JOURNALING_NAVIGATOR, { screen: JOURNALING_STACK.JOURNALING_SCREEN })
}

/** What a child's tool shows to a user without children. */
export const NoChild = ({ origin }: { origin: ModalOrigin }) => (
  <NoChildModal origin={origin} close={leave} />
)
