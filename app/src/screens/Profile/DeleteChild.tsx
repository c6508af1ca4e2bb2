import { useQueryClient } from "@tanstack/react-query"
import { useState } from "react"
import { useTranslation } from "react-i18next"
import { useChildDelete } from "@/api/children"
import { USER_QUERY_KEYS } from "@/api/http/authenticatedQuery"
import { useWhenInFront } from "@/api/http/screenFocus"
import { Button } from "@/design/Button"
import { goBack } from "@/navigation/navigate"
import { useAppDispatch } from "@/store/hooks"
import { userCreators } from "@/store/slices/user"

import { DeleteKidModal } from "./childAlerts"

/** A button that deletes a child after a confirmation, then leaves the screen. */
export const DeleteChild = ({ id }: { id: number }) => {
  const { t } = useTranslation()
  const client = useQueryClient()
  const dispatch = useAppDispatch()
  const whenInFront = useWhenInFront()
  const { mutateAsync, isPending } = useChildDelete()
  const [isAlertVisible, setIsAlertVisible] = useState(false)

  const send = async () => {
    await mutateAsync(id)
    void client.invalidateQueries({ queryKey: USER_QUERY_KEYS.detail })
  }

  const deleteKid = async () => {
    try {
      await whenInFront(send())
      dispatch(userCreators.removeKid(id))
      goBack()
    } catch {
      // A popup has shown the failure. It would be hidden behind the alert.
    }
    setIsAlertVisible(false)
  }

  return (
    <>
      <Button
        variant="ghost"
        color="danger"
        // Away from the button that saves.
        marginTop={16}
        label={t("SETTINGS.KIDS.DETAIL.DELETE")}
        onPress={() => setIsAlertVisible(true)}
      />
      <DeleteKidModal
        isVisible={isAlertVisible}
        onPress={deleteKid}
        onClose={() => setIsAlertVisible(false)}
        isSubmitting={isPending}
      />
    </>
  )
}
