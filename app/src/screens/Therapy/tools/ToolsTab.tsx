import { useEffect, useMemo, useState } from "react"
import { useTranslation } from "react-i18next"
import { FlatList } from "react-native"

import { logViewTherapyToolTab } from "@/analytics/accountEvents"
import type { TherapyTool } from "@/api/therapyRecords"
import { type ToolValue, useGetAllTherapyToolData } from "@/api/therapyTools"
import { Loaded } from "@/design/Loaded"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { DEVICE_CONSTANTS } from "@/design/tokens"

import { listUndoneTools } from "../dashboard/useToolSheet"
import type { TherapyItemId } from "../register"
import { GRAPH_WIDTH, ToolDataGraph } from "./ToolDataGraph"
import { ToolInputCard } from "./ToolInput"
import { buildToolLines, type ToolLine } from "./toolWeeks"

const { WINDOW_WIDTH } = DEVICE_CONSTANTS
/** So narrow that the week before looks in. */
const GAP = 12
const MARGIN = (WINDOW_WIDTH - GRAPH_WIDTH) / 2
const NO_TOOLS: readonly TherapyTool[] = []

const INTERVAL = GRAPH_WIDTH + GAP

/** Shows the current week; earlier ones come from the left. */
const OneToolLine = ({ toolSlug, title, data }: ToolLine) => (
  <Stack gap={12}>
    <Text font="h2" role="heading">
      {title}
    </Text>
    <FlatList
      // One that has got a week more begins anew at its end.
      key={data.length}
      horizontal
      data={data}
      keyExtractor={({ start }) => `${toolSlug}-${start.toISOString()}`}
      renderItem={({ item }) => <ToolDataGraph {...item} startAnimation />}
      getItemLayout={(_, index) => ({ length: INTERVAL, offset: INTERVAL * index, index })}
      initialScrollIndex={data.length - 1}
      scrollEnabled={data.length > 1}
      snapToInterval={INTERVAL}
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      style={{ marginHorizontal: -16 }}
      contentContainerStyle={{ gap: GAP, paddingHorizontal: MARGIN }}
    />
  </Stack>
)

interface ToolsTabProps {
  tools?: readonly TherapyTool[] | null
  therapyItemId: TherapyItemId
  /** The programme's slug. */
  programName: string
  lastSessionCompleted: number
  /** Saves the answer; rejects when that fails. */
  onToolValuePressed: (slug: string, value: ToolValue) => Promise<unknown>
}

/** Today's questions, and how the weeks have been. */
export const ToolsTab = ({
  tools: given,
  therapyItemId,
  programName,
  lastSessionCompleted,
  onToolValuePressed,
}: ToolsTabProps) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "THERAPY.DEFAULT.DASHBOARD.TABS.TOOLS",
  })
  const tools = given ?? NO_TOOLS
  const reading = useGetAllTherapyToolData(therapyItemId)
  const answers = reading.data
  /** Given, but not saved yet. */
  const [pending, setPending] = useState<readonly string[]>([])
  const lines = useMemo(() => (answers ? buildToolLines(tools, answers) : []), [tools, answers])

  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of what is shown is a view
  useEffect(() => {
    void logViewTherapyToolTab({ programName, lastSessionCompleted })
  }, [programName, tools, answers, lastSessionCompleted])

  const answer = async (slug: string, value: ToolValue) => {
    setPending(slugs => [...slugs, slug])
    // A failure has been told: the question stands there again.
    await onToolValuePressed(slug, value).catch(() => undefined)
    setPending(slugs => slugs.filter(each => each !== slug))
  }

  if (!answers) return <Loaded reading={reading} />
  const open = listUndoneTools(tools, answers).filter(({ slug }) => !pending.includes(slug))
  return (
    <Stack gap={40}>
      {open.length > 0 && (
        <Stack gap={16}>
          <Text font="h2" role="heading">
            {t("GREET")}
          </Text>
          {open.map(({ slug, title }) => (
            <ToolInputCard
              key={slug}
              title={title}
              onValuePress={value => void answer(slug, value)}
            />
          ))}
        </Stack>
      )}
      {lines.map(line => (
        <OneToolLine key={line.toolSlug} {...line} />
      ))}
    </Stack>
  )
}
