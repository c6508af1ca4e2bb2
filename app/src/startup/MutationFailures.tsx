import { useEffect } from "react"

import { connectMutationFailures } from "@/api/http/queryClient"
import { usePopup } from "@/design/overlays/Popup"

/** Shows that a write has failed, unless its screen does so itself. */
export const MutationFailures = () => {
  const displayText = usePopup()
  useEffect(() => {
    connectMutationFailures(text => displayText(text, "error"))
    return () => connectMutationFailures(() => {})
  }, [displayText])
  return null
}
