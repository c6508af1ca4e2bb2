import { useMemo, useState } from "react"
import { useTranslation } from "react-i18next"

import { orderTodoLists, type TodoList, type TodoTask, useTickTask, useTodoLists } from "@/api/todo"
import { type TodoListSuggestion, useSuggestedTodoLists } from "@/api/todoSuggestions"
import { Icon } from "@/design/Icon/Icon"
import { IconButton } from "@/design/IconButton"
import { LargeCheckbox } from "@/design/inputs/Checkbox"
import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { clamp } from "@/domain/numbers"
import { JOURNALING_STACK } from "@/navigation/routes"
import { openTool } from "@/trackers/openTool"

import { useAddLabel, WidgetCard } from "../Tools/card/WidgetCard"
import { createToolCard, type ToolCardProps } from "../Tools/toolCard"
import { openSuggestion } from "./openSuggestion"
import { formatDate } from "./reminders"

const MOST_SHOWN = 3

/** Tells how many more there are than the card shows. */
const More = ({ text, count }: { text: "MORE_TASKS" | "MORE_SUGGESTIONS"; count: number }) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.HOME.WIDGETS.TODO" })
  // Callers subtract the limit without checking: 2 tasks give -1 and 3 give 0, which both show
  // nothing, while 5 give 2.
  if (count <= 0) return null
  return (
    <Text font="bodyMdBold" align="center">
      {t(text, { count })}
    </Text>
  )
}

const Task = ({ task }: { task: TodoTask }) => {
  const { t } = useTranslation()
  const { isDone, toggle } = useTickTask(task)
  return (
    <LargeCheckbox
      label={task.title}
      subLabel={task.reminder ? formatDate(task.reminder, t) : undefined}
      checked={isDone}
      onChange={toggle}
    />
  )
}

const Lists = ({ lists }: { lists: readonly TodoList[] }) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.HOME.ACTIONS" })
  // A position, not an id, and it may point past the end: if 3 was chosen and only two lists
  // remain, index becomes 1 while this stays 3 until an arrow is pressed.
  const [chosen, setChosen] = useState(0)
  // The co-parent may have deleted lists.
  const index = clamp(chosen, { min: 0, max: lists.length - 1 })
  // Needs at least one list, which Content ensures; with none, the destructuring would throw.
  const { title, todoTasks: tasks } = lists[index]
  // Looking up the neighbour also covers both ends: index -1 and index lists.length give
  // undefined, which disables the arrow.
  const arrow = (step: -1 | 1) => ({
    variant: "subtle" as const,
    disableDebounce: true,
    disabled: !lists[index + step],
    // Steps from the clamped index. With 3 chosen and two lists left, going back leads straight to
    // 0; counting from chosen would give 2, which is clamped to 1 again, and the press would seem
    // to do nothing.
    onPress: () => setChosen(index + step),
  })
  const hasOthers = lists.length > 1
  return (
    <>
      {tasks.slice(0, MOST_SHOWN).map(task => (
        <Task key={task.id} task={task} />
      ))}
      <More text="MORE_TASKS" count={tasks.length - MOST_SHOWN} />
      <Stack.Row
        align="center"
        gap={8}
        minHeight={48}
        paddingTop={16}
        borderTopWidth={1}
        borderColor="background"
      >
        {hasOthers && <IconButton name="chevron_left" aria-label={t("PREVIOUS")} {...arrow(-1)} />}
        <Text grow font="h4" align="center" numberOfLines={1}>
          {title}
        </Text>
        {hasOthers && <IconButton name="chevron_right" aria-label={t("NEXT")} {...arrow(1)} />}
      </Stack.Row>
    </>
  )
}

interface SuggestionItemProps {
  title: string
  /**
   * Adds a second line that marks the item as a suggestion. It is on unless the caller turns it
   * off.
   */
  isSuggestion?: boolean
  onPress?: () => void
}

const SuggestionItem = ({ title, isSuggestion = true, onPress }: SuggestionItemProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.HOME.WIDGETS.TODO" })
  return (
    <Pressable direction="row" align="center" gap={16} minHeight={44} onPress={onPress}>
      <Stack color="accentTertiary" radius="md" padding={8}>
        <Icon name="contract" color="accentPrimary" />
      </Stack>
      <Stack grow style={{ minWidth: 0 }}>
        <Text font="h4">{title}</Text>
        {isSuggestion && (
          <Text font="bodySm" color="accentPrimary">
            {t("SUGGESTION.OUR")}
          </Text>
        )}
      </Stack>
    </Pressable>
  )
}

/**
 * The items get no onPress, and the count of 2 is fixed rather than derived from anything.
 */
const Example = () => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.HOME.WIDGETS.TODO.DISMISSIBLE" })
  return (
    <>
      <SuggestionItem title={t("EXAMPLE_1")} isSuggestion={false} />
      <SuggestionItem title={t("EXAMPLE_2")} />
      <SuggestionItem title={t("EXAMPLE_3")} />
      <More text="MORE_SUGGESTIONS" count={2} />
    </>
  )
}

interface Todo {
  lists: readonly TodoList[]
  /** For users without a list. */
  suggestions: readonly TodoListSuggestion[]
}

/**
 * A single list of the user's own is enough to hide the suggestions.
 */
const Content = ({ lists, suggestions }: Todo) =>
  lists.length > 0 ? (
    <Lists lists={lists} />
  ) : (
    <>
      {suggestions.slice(0, MOST_SHOWN).map(suggestion => (
        <SuggestionItem
          key={suggestion.id}
          title={suggestion.title}
          onPress={() => openSuggestion(suggestion)}
        />
      ))}
      <More text="MORE_SUGGESTIONS" count={suggestions.length - MOST_SHOWN} />
    </>
  )

/**
 * useAddLabel is a hook although it is called among the props. It has to stay unconditional there,
 * so that the hooks run in the same order at each render.
 */
const TodoCard = ({ data, onDismiss }: ToolCardProps<Todo>) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.HOME.WIDGETS.TODO" })
  return (
    <WidgetCard
      testID="todo-widget"
      title={t("TITLE")}
      iconButton={{
        name: "add",
        "aria-label": useAddLabel(),
        onPress: () => openTool(JOURNALING_STACK.NEW_TASK_SCREEN),
      }}
      onDismiss={onDismiss}
      onPress={() => openTool(JOURNALING_STACK.TODO_SCREEN)}
    >
      {data ? <Content {...data} /> : <Example />}
    </WidgetCard>
  )
}

/**
 * One shared array, so that a missing group does not produce a new empty array at each render.
 */
const NO_SUGGESTIONS: TodoListSuggestion[] = []

export const todoCard = createToolCard<Todo>({
  useData: ({ lists: { todoList } }) => {
    const own = useTodoLists()
    const suggested = useSuggestedTodoLists()
    // The lists that came with the home tools, put in order; they fill the card until the separate
    // reading has data.
    const served = useMemo(() => orderTodoLists(todoList?.data ?? []), [todoList])
    // Only missing data falls back to the served lists. An empty array counts as an answer, so
    // deleting the last list does not bring the served ones back.
    const lists = own.data ?? served
    // Takes the first group alone; the card does not look at later groups.
    const suggestions = suggested.data?.at(0)?.data ?? NO_SUGGESTIONS
    if (lists.length > 0 || suggestions.length > 0) return { lists, suggestions }
    // Reached only with nothing to show: null while the suggestions are still loading, undefined
    // once they are not.
    return suggested.isLoading ? null : undefined
  },
  Card: TodoCard,
})
