/*
 * Draws a tool as a pressable line and, where the tool needs a child or a pregnancy, puts a check
 * between the press and the opening. The exported component picks the row by `tool.needs` and
 * builds the handler that logs and opens. The two guarded rows pass that handler through their
 * hook and render the hook's alert beside the line. A press that the hook holds back is therefore
 * not logged either.
 */
import { useTranslation } from "react-i18next"

import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Pictogram } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import type { AccentName } from "@/design/tokens"
import type { Tool } from "@/navigation/toolRegistry"
import { useAppSelector } from "@/store/hooks"
import { useIsUserMale } from "@/store/slices/user"
import { useCheckIfHasKid } from "@/trackers/child/NoChildModal"
import { openTool } from "@/trackers/openTool"

import { useWithChild } from "./useWithChild"
import { useWithPregnancy } from "./useWithPregnancy"

interface RowProps {
  tool: Tool
  accent?: AccentName
  onPress: () => void
}

const Row = ({ tool, accent = "lilac", onPress }: RowProps) => {
  const { t } = useTranslation()
  return (
    <Card
      onPress={onPress}
      aria-label={t(tool.name)}
      radius="md"
      alignSelf="stretch"
      direction="row"
      align="center"
      gap={12}
      padding={12}
    >
      <Stack
        width={32}
        height={32}
        radius="sm"
        accent={accent}
        color="accentTertiary"
        align="center"
        justify="center"
      >
        <Pictogram name={tool.pictogram} accent={accent} />
      </Stack>
      <Stack grow>
        <Text font="h3">{t(tool.name)}</Text>
        <Text numberOfLines={2}>{t(tool.description)}</Text>
      </Stack>
      <Icon name="chevron_right" />
    </Card>
  )
}

const RowForChild = ({ onPress, ...row }: RowProps) => {
  // A falsy result of the check reaches the hook as undefined, not as false.
  const { withChild, noChildAlert } = useWithChild(row.tool, useCheckIfHasKid() || undefined)
  return (
    <>
      <Row {...row} onPress={withChild(onPress)} />
      {noChildAlert}
    </>
  )
}

const RowForPregnancy = ({ onPress, ...row }: RowProps) => {
  const { openWithPregnancy, noPregnancyAlert } = useWithPregnancy(row.tool, onPress)
  return (
    <>
      <Row {...row} onPress={openWithPregnancy} />
      {noPregnancyAlert}
    </>
  )
}

const ROWS = { child: RowForChild, pregnancy: RowForPregnancy }

interface ToolRowProps {
  tool: Tool
  accent?: AccentName
  /** The child that a tool opens for; the first one when absent. */
  childId?: number
}

/** A tool in one line; a press opens it. */
export const ToolRow = ({ tool, accent, childId }: ToolRowProps) => {
  const user = useAppSelector(state => state.user.data)
  const isHidden = useIsUserMale() && tool.isForWomen
  if (isHidden) return null
  // Picking a component instead of branching inside one keeps the hooks of a guard out of rows
  // that don't need it.
  const ToolRow = tool.needs ? ROWS[tool.needs.member] : Row
  return (
    <ToolRow
      tool={tool}
      accent={accent}
      onPress={() => {
        tool.logOpening?.()
        // What `getParams` returns replaces the default params, so a tool that defines it has to
        // pass `childId` on itself.
        openTool(tool.screen, tool.getParams ? tool.getParams(user, { childId }) : { childId })
      }}
    />
  )
}
