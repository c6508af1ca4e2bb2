import { useQueryClient } from "@tanstack/react-query"
import { useState } from "react"
import { useTranslation } from "react-i18next"
import { useChildDelete } from "@/api/children"
import { USER_QUERY_KEYS } from "@/api/http/authenticatedQuery"
import { Button } from "@/design/Button"
import { goBack } from "@/navigation/navigate"
import { useAppDispatch } from "@/store/hooks"
import { userCreators } from "@/store/slices/user"

import { DeleteKidModal } from "./childAlerts"

/** The button that deletes a child once the user has confirmed it, and leaves the screen. */
export const DeleteChild = ({ id }: { id: number }) => {
  const { t } = useTranslation()
  const client = useQueryClient()
  const dispatch = useAppDispatch()
  const { mutate, isPending } = useChildDelete()
  const [isAlertVisible, setIsAlertVisible] = useState(false)

  const deleteKid = () =>
    mutate(id, {
      onSuccess: () => {
        void client.invalidateQueries({ queryKey: USER_QUERY_KEYS.detail })
        dispatch(userCreators.removeKid(id))
        goBack()
      },
      // The toast of a failure would stand behind the alert.
      onSettled: () => setIsAlertVisible(false),
    })

  return (
    <>
      <Button
        variant="ghost"
        color="danger"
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
