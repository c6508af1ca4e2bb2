import type { UseMutationResult } from "@tanstack/react-query"
import { useTranslation } from "react-i18next"

import { AlertModal } from "@/design/overlays/AlertModal"
import { usePopup } from "@/design/overlays/Popup"
import { type After, useSaveAndLeave } from "@/trackers/entry/useSaveAndLeave"

type Saving<Feed> = Pick<
  UseMutationResult<unknown, unknown, Feed>,
  "mutateAsync" | "isError" | "reset"
>

/**
 * Saves a feed and leaves the screen. After a failure everything that was entered stays, and
 * `failureAlert` says so; a parent who has gone on already is told by a toast.
 */
export const useSaveFeed = <Feed,>(
  saving: Saving<Feed>,
  after: Pick<After, "onSaved" | "leave">,
) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.FEED.ERROR_CREATE" })
  const displayText = usePopup()
  return {
    saveFeed: useSaveAndLeave(saving, {
      ...after,
      onFailedUnseen: () => displayText(t("TITLE"), "error"),
    }),
    failureAlert: (
      <AlertModal
        isVisible={saving.isError}
        onClose={saving.reset}
        title={t("TITLE")}
        description={t("DESCRIPTION")}
      />
    ),
  }
}
