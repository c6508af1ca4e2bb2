/*
 * Shows ready-made lists in groups, with a heading for each group and a card for each list in it.
 * The enabled flag belongs to the group and is handed down to its cards. Pressing a card passes
 * the whole list to openSuggestion, which opens the detail screen. An empty result shows a notice,
 * while missing data shows neither groups nor notice.
 */
import { useTranslation } from "react-i18next"

import { type TodoListSuggestion, useSuggestedTodoLists } from "@/api/todoSuggestions"
import { NoContent } from "@/content/NoContent"
import TabScrollView, {
  type TabScrollViewProps,
} from "@/design/bars/ScrollableTabBar/TabScrollView"
import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Loaded } from "@/design/Loaded"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { openSuggestion } from "./openSuggestion"

interface SuggestedTodoListCardProps {
  todoList: TodoListSuggestion
  /**
   * Comes from the group, not from the list. False turns the icons and texts secondary and
   * disables the press, so the list can be seen but not opened.
   */
  enabled: boolean
}

/**
 * The double negation before the description turns an empty string into false, so that no bare
 * string ends up in the Stack outside a Text.
 */
const SuggestedTodoListCard = ({ todoList, enabled }: SuggestedTodoListCardProps) => {
  const color = enabled ? "primary" : "secondary"
  return (
    <Card
      direction="row"
      align="center"
      gap={12}
      padding={16}
      disabled={!enabled}
      onPress={() => openSuggestion(todoList)}
    >
      <Icon name="inventory" size={30} color={color} />
      <Stack grow gap={4} style={{ minWidth: 0 }}>
        <Text font="h4" color={color}>
          {todoList.title}
        </Text>
        {!!todoList.description && <Text color={color}>{todoList.description}</Text>}
      </Stack>
      <Icon name="chevron_right" color={color} />
    </Card>
  )
}

/** Ready-made lists for now and for later. */
export const Suggestions = (page: Pick<TabScrollViewProps, "activeTab" | "scrollSharedValues">) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.TODO.SUGGESTIONS" })
  const reading = useSuggestedTodoLists()
  return (
    <Loaded reading={reading}>
      <TabScrollView {...page} contentContainerStyle={{ paddingHorizontal: 16, gap: 24 }}>
        {reading.data?.map(({ id, title, data, enabled }) => (
          <Stack key={id} gap={8}>
            <Text font="h3" role="heading">
              {title}
            </Text>
            {data.map(todoList => (
              <SuggestedTodoListCard key={todoList.id} todoList={todoList} enabled={enabled} />
            ))}
          </Stack>
        ))}
        {reading.data?.length === 0 && (
          <NoContent iconName="custom:health_pro_shrug" title="" description={t("EMPTY")} />
        )}
      </TabScrollView>
    </Loaded>
  )
}
