/*
 * Lists the steps of a folder and keeps which one is open. Since that is a single value here and
 * not a flag in each item, opening a step closes the one before.
 */
import { useState } from "react"

import type { FolderStep } from "@/api/content/contentDetails"
import TabScrollView, {
  type TabScrollViewProps,
} from "@/design/bars/ScrollableTabBar/TabScrollView"
import { Stack } from "@/design/Stack"

import { StepItem } from "./StepItem"

type StepTabProps = TabScrollViewProps & { steps: readonly FolderStep[] }

/** The steps, of which one at most is open. */
export const StepTab = ({ steps, ...page }: StepTabProps) => {
  // A position in steps, not an id. From undefined, a press on 2 sets 2, and another press on 2
  // sets undefined.
  const [opened, setOpened] = useState<number>()
  return (
    <TabScrollView {...page}>
      <Stack paddingHorizontal={16} gap={12}>
        {steps.map(({ id, order, title, duration, content }, place) => (
          <StepItem
            key={id}
            order={order}
            title={title}
            duration={duration}
            content={content}
            isSelected={place === opened}
            isLast={place === steps.length - 1}
            onPress={() => setOpened(place === opened ? undefined : place)}
          />
        ))}
      </Stack>
    </TabScrollView>
  )
}
