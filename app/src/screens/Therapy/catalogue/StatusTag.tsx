/*
 * Maps the status of a therapy to an accent, an icon and a translated label, and renders them as a
 * tag. The hook gives the same look to components that draw their own tag.
 */
import { useTranslation } from "react-i18next"

import type { TherapyStatus } from "@/api/therapies"
import type { IconName } from "@/design/Icon/Icon"
import { Tag, type TagProps } from "@/design/Tag"
import type { AccentName } from "@/design/tokens"

/**
 * Being a Record over TherapyStatus, it won't compile if a status has no entry.
 */
const STATUSES: Record<TherapyStatus, { accent: AccentName; icon: IconName; label: string }> = {
  paid: { accent: "sea", icon: "verified_fill", label: "PAID" },
  available: { accent: "lilac", icon: "lock_open_fill", label: "AVAILABLE" },
  unavailable: { accent: "danger", icon: "lock_fill", label: "UNAVAILABLE" },
}

export const useStatusTag = (status: TherapyStatus) => {
  const { t } = useTranslation("translation", { keyPrefix: "THERAPY.CARD.STATUS" })
  const { accent, icon, label } = STATUSES[status]
  return { accent, leftIcon: icon, label: t(label) }
}

type StatusTagProps = Pick<TagProps, "style"> & { status: TherapyStatus }

/** Whether a programme is followed, fits the family, or doesn't yet. */
export const StatusTag = ({ status, style }: StatusTagProps) => {
  // The icon is taken out because Tag gets it wrapped as leftComponent, while accent and label
  // pass straight through.
  const { leftIcon, ...tag } = useStatusTag(status)
  return <Tag {...tag} leftComponent={{ type: "icon", name: leftIcon }} style={style} />
}
