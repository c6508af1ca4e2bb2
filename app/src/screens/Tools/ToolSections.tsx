import { Fragment } from "react"
import { useTranslation } from "react-i18next"

import type { HomeTools } from "@/api/homeTools"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import type { Kid } from "@/domain/user"
import { useAppSelector } from "@/store/hooks"
import { useDismissWidget } from "@/trackers/home/useDismissWidget"

import { ToolRows } from "./ToolRows"
import { isChildTool, type ToolId } from "./toolIds"
import { getTool, type ToolSource } from "./toolRegistry"

interface ToolSectionsProps {
  /** Never changes while the component stands. */
  ids: readonly ToolId[]
  child?: Kid
  data: HomeTools
}

/** The tools in use as cards, those that were tried or never used as examples, the others as lines. */
export const ToolSections = ({ ids, child, data }: ToolSectionsProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.HOME" })
  const dismissed = useAppSelector(state => state.dismissedWidget)
  const dismiss = useDismissWidget()
  const childKey = child?.id ?? "noChild"
  const source: ToolSource = {
    child,
    lists: data.children[childKey] ?? {},
    family: data.family,
  }

  const cards = ids.map(id => {
    const owner = isChildTool(id) ? childKey : undefined
    const card = getTool(id)?.useCard(source)
    if (card?.isActive) return { id, element: card.draw() }
    if (!card || dismissed[owner ?? "user"]?.[id]) return { id }
    return { id, element: card.draw(() => dismiss({ widget: id, childId: owner })) }
  })
  const shown = cards.filter(({ element }) => element)
  const others = cards.filter(({ element }) => !element).map(({ id }) => id)

  return (
    <>
      {shown.length > 0 && (
        <Stack.Row wrap gap={16}>
          {shown.map(({ id, element }) => (
            // What a card holds is that child's.
            <Fragment key={`${id} ${childKey}`}>{element}</Fragment>
          ))}
        </Stack.Row>
      )}
      {others.length > 0 && (
        <Stack gap={16}>
          <Text font="h2" role="heading">
            {t("SEPARATOR")}
          </Text>
          <ToolRows ids={others} childId={child?.id} />
        </Stack>
      )}
    </>
  )
}
