/*
 * Shows one row of content cards made from two queries: the items selected for members of the
 * family, and at most one featured item in front of them. Both are brought into one card shape
 * with an id and an optional label. Nothing is drawn until both have finished loading; if one of
 * them ends without data, the other's cards are still shown.
 */
import type { TFunction } from "i18next"
import { memo, useMemo, useRef } from "react"
import { useTranslation } from "react-i18next"

import type { ContentCardData } from "@/api/content/contentCards"
import { type FamilySelectionItem, useSelectedQuery } from "@/api/content/familySelection"
import { type FeaturedContent, useFeaturedContent } from "@/api/content/featuredContent"
import { ContentCardLarge } from "@/content/cards/ContentCardLarge"
import { useCheckIsSeen } from "@/content/seen"
import { DEVICE_CONSTANTS } from "@/design/tokens"

import { CardRow } from "./CardRow"
import { HomeSection, type SectionProps } from "./HomeSection"
import { Pending } from "./InOrder"

/** Lets the next card show at the edge. */
const WIDTH = DEVICE_CONSTANTS.WINDOW_WIDTH - 112

interface SelectedCard {
  renderId: string
  content: ContentCardData
  /** For whom it is. */
  label?: string
}

/**
 * Gives the owner's part of the card id and the label. A child with id 7 yields
 * "selected-child_7", a pregnancy its own id and "for me"; other types have just their type and no
 * label.
 */
const describeMember = (item: FamilySelectionItem, t: TFunction): [id: string, label?: string] => {
  if (item.type === "selected-child")
    return [
      `${item.type}_${item.child.id}`,
      t("HOME.SELECTED.FOR_CHILD", { name: item.child.firstName }),
    ]
  if (item.type === "selected-pregnancy")
    return [`${item.type}_${item.pregnancy.id}`, t("HOME.SELECTED.FOR_ME")]
  return [item.type]
}

/** The first of what the editors put forward that isn't seen yet; it stays when it is read. */
const useFeaturedPick = (featured?: readonly FeaturedContent[]) => {
  // The check goes through a ref because the pick must depend on the list alone. As a dependency
  // of the memo, it would swap the card as soon as its content is read. A new list does lead to a
  // new pick.
  const checkIsSeen = useCheckIsSeen(false)
  const latest = useRef(checkIsSeen)
  latest.current = checkIsSeen
  return useMemo(
    () => featured?.find(({ content }) => !latest.current(content))?.content,
    [featured],
  )
}

/** What the editors put forward and chose for the family. */
export const SelectedSection = memo(({ style }: SectionProps) => {
  const { t } = useTranslation()
  const selected = useSelectedQuery()
  const featured = useFeaturedContent()
  const pick = useFeaturedPick(featured.data)
  const makeId = (owner: string, { type, id }: ContentCardData) => `${owner}-${type}_${id}`

  // The owner is part of each id, so the same content chosen for two children still gets two
  // different keys. Mapping builds a new array, so putting the featured card in front below
  // doesn't alter the query's data.
  const cards: SelectedCard[] = (selected.data ?? []).map(item => {
    const [owner, label] = describeMember(item, t)
    return { renderId: makeId(owner, item.content), content: item.content, label }
  })
  if (pick)
    cards.unshift({
      renderId: makeId("featured", pick),
      content: pick,
      label: t("HOME.SELECTED.FEATURED"),
    })

  // Waiting for both keeps the featured card from pushing the others aside when it arrives last.
  if (selected.isLoading || featured.isLoading) return <Pending />
  if (!cards.length) return null
  return (
    <HomeSection title={t("HOME.SELECTED.TITLE")} glow="right" style={style}>
      <CardRow
        data={cards}
        getKey={({ renderId }) => renderId}
        width={WIDTH}
        renderItem={({ content, label }) => (
          <ContentCardLarge {...content} additionalTag={label ? { label } : undefined} />
        )}
      />
    </HomeSection>
  )
})
