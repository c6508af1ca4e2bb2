/*
 * Builds the list from which the home header makes its family chips and cards. Children, pregnancy
 * and the future child's visibility come from hooks, while the caller says whether there is a
 * cycle. The type field tells a consumer which further data an entry carries.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import { Avatar } from "@/design/Avatar"
import type { ChipItem } from "@/design/ChipList"
import { isPregnancy, type Kid, type Pregnancy } from "@/domain/user"
import { useSelectCurrentChildren, useSelectCurrentPregnancy } from "@/store/slices/user"

import { useFutureChildCardVisibility } from "../ParentOffer/useParentOffer"

/** Somebody, expected or born, whom the header has a chip and a card for. */
export type FamilyMember = ChipItem & { id: string } & (
    | { type: "pregnancy"; pregnancy: Pregnancy }
    | { type: "child"; child: Kid }
    | { type: "cycle" }
    | { type: "futureChild"; expectedBirth: string }
  )

/** The pregnancy comes first, then the children and the cycle. */
export const useFamilyChipListData = (hasCycle = false) => {
  const { t } = useTranslation("translation", { keyPrefix: "HOME.HEADER.FAMILY_CARDS" })
  const pregnancy = useSelectCurrentPregnancy()
  const children = useSelectCurrentChildren()
  const hasFutureChild = useFutureChildCardVisibility()

  return useMemo(() => {
    // The map makes a fresh array, so the push and unshift below leave the store's list alone. The
    // prefixes keep a child and a pregnancy with the same number apart.
    const list: FamilyMember[] = children.map(child => ({
      type: "child",
      id: `c-${child.id}`,
      label: child.firstName,
      child,
      leftComponent: <Avatar size="xs" picture={child.image} fallback="placeholder" />,
    }))
    if (hasCycle) list.push({ type: "cycle", id: "cycle", label: t("FERTILITY.TITLE") })
    if (isPregnancy(pregnancy)) {
      const { id, expectedEnd: expectedBirth } = pregnancy
      // Put in front after the children are listed. With two children, a cycle and a future child
      // the order is pregnancy, child, child, cycle, future child.
      list.unshift({ type: "pregnancy", id: `p-${id}`, label: t("PREGNANCY.TITLE"), pregnancy })
      // Depends on the pregnancy, whose expected end serves as the expected birth.
      if (hasFutureChild)
        list.push({
          type: "futureChild",
          id: "future-child",
          label: t("FUTURE_CHILD.TITLE"),
          expectedBirth,
        })
    }
    return list
  }, [t, pregnancy, children, hasCycle, hasFutureChild])
}
