/*
 * Opens a dialog, requests a backup code and puts the code or an error into it.
 */
import { useQueryClient } from "@tanstack/react-query"
import { useRef, useState } from "react"
import { useTranslation } from "react-i18next"
import { captureQueryError } from "@/api/http/errorReports"
import { auth } from "@/api/session/auth"
import { getValidTokens } from "@/api/session/tokens"

/** Loads a code for signing in without the phone. It must not be stored in a cache. */
export const useBackupCode = () => {
  const { t } = useTranslation()
  const client = useQueryClient()
  const [answer, setAnswer] = useState<{ code?: string; error?: string }>({})
  const [isVisible, setIsVisible] = useState(false)
  const [isLoading, setIsLoading] = useState(false)
  // A ref, as the running request must see a closing that happens after it started; state would
  // keep the value of the old render.
  const isWanted = useRef(false)

  const requestCode = async () => {
    // Awaited first, so a failure here leads to the error text without asking for a code.
    await getValidTokens(client)
    return (await auth.generate2FABackupCode()).data?.code
  }

  const showBackupCode = async () => {
    isWanted.current = true
    setAnswer({})
    setIsVisible(true)
    setIsLoading(true)
    const code = await requestCode().catch(captureQueryError)
    setIsLoading(false)
    if (isWanted.current)
      setAnswer(code ? { code } : { error: t("SETTINGS.INFORMATION.BACKUP_CODE_ERROR") })
  }

  const onClose = () => {
    isWanted.current = false
    setIsVisible(false)
    // The code is removed from the state along with closing the dialog.
    setAnswer({})
  }

  return { showBackupCode, isLoading, modal: { ...answer, isVisible, isLoading, onClose } }
}
