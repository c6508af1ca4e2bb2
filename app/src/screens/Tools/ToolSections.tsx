/*
 * Sorts the given tools into cards, drawn first, and plain lines under a heading. The lists of the
 * family and of the current child are merged and handed to the card hook of each tool, whose
 * answer, together with the dismissals and the loss state, decides where the tool goes. Either
 * group disappears when it is empty.
 */
import { Fragment, type ReactElement, useMemo } from "react"
import { useTranslation } from "react-i18next"

import type { HomeTools } from "@/api/homeTools"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import type { Kid } from "@/domain/user"
import { getToolPart, isInUse, type Tool } from "@/navigation/toolRegistry"
import { useAppSelector } from "@/store/hooks"
import { useIsAfterLoss } from "@/store/slices/user"
import { useDismissWidget } from "@/trackers/home/useDismissWidget"

import { ToolRows } from "./ToolRows"

interface ToolSectionsProps {
  /** Must not change while the component is mounted. */
  tools: readonly Tool[]
  child?: Kid
  data: HomeTools
}

/** Shows tools in use as cards, unused ones as examples, and the others as lines. */
export const ToolSections = ({ tools, child, data }: ToolSectionsProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.HOME" })
  const dismissed = useAppSelector(state => state.dismissedWidget)
  const dismiss = useDismissWidget()
  const childKey = child?.id ?? "noChild"
  // The child's lists are spread last, so they win over a family list with the same key.
  const lists = useMemo(() => ({ ...data.family, ...data.children[childKey] }), [data, childKey])

  const isAfterLoss = useIsAfterLoss()

  // Card hooks run inside this callback, so the number and order of tools must stay the same
  // between renders.
  const cards = tools.flatMap<{ tool: Tool; element?: ReactElement }>(tool => {
    const { id, tab, getDates } = tool
    // Dismissals of tools on the children tab are kept per child, the others under "user".
    const owner = tab === "children" ? childKey : undefined
    const source = { child, lists, isInUse: isInUse(tool, getDates?.(lists)) }
    const card = getToolPart(tool, "card")?.useCard(source)
    // Checked first, so a tool with current data is shown despite a loss or an earlier dismissal.
    if (card?.isActive) return { tool, element: card.draw() }
    // An empty array drops the tool altogether, while `{ tool }` without an element turns it into
    // a line.
    if (isAfterLoss && tool.afterLoss) return []
    if (!card || dismissed[owner ?? "user"]?.[id]) return { tool }
    return { tool, element: card.draw(() => dismiss({ widget: id, childId: owner })) }
  })
  const shown = cards.filter(({ element }) => element)
  const others = cards.filter(({ element }) => !element).map(({ tool }) => tool)

  return (
    <>
      {shown.length > 0 && (
        <Stack.Row wrap gap={16}>
          {shown.map(({ tool, element }) => (
            // Resets the state of a card when the child changes.
            <Fragment key={`${tool.id} ${childKey}`}>{element}</Fragment>
          ))}
        </Stack.Row>
      )}
      {others.length > 0 && (
        <Stack gap={16}>
          <Text font="h2" role="heading">
            {t("SEPARATOR")}
          </Text>
          <ToolRows tools={others} childId={child?.id} />
        </Stack>
      )}
    </>
  )
}
