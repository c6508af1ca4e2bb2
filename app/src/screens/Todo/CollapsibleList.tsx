/*
 * Shows a to-do list as a card with its progress, which opens to its tasks and a form for another
 * one. Whether it is open is local state. The progress is worked out from `list` on each render,
 * so it follows the data that the parent passes.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { isComplete, type TodoList } from "@/api/todo"
import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { AddTodoTaskItem } from "./AddTodoTaskItem"
import { Task } from "./Task"

/** A list with its progress. A press shows its tasks. */
export const CollapsibleList = ({ list }: { list: TodoList }) => {
  const { t } = useTranslation()
  // The tasks and the form are mounted only while this is true, so closing the card drops a
  // half-typed new task.
  const [isOpen, setIsOpen] = useState(false)
  const { title, todoTasks: tasks } = list
  const isDone = isComplete(list)
  // Shown only while the list isn't complete: 2 done tasks out of 5 read "2/5".
  const doneCount = tasks.filter(({ done }) => done).length
  return (
    <Stack gap={8}>
      <Card
        direction="row"
        align="center"
        gap={12}
        padding={16}
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
      >
        <Icon name={isDone ? "inventory" : "assignment"} />
        <Stack grow gap={4} style={{ minWidth: 0 }}>
          <Text font="h4" decorationLine={isDone ? "line-through" : undefined}>
            {title}
          </Text>
          <Text font="bodySm" color="secondary">
            {isDone ? t("JOURNALING.TODO.PERSO.LIST.DONE") : `${doneCount}/${tasks.length}`}
          </Text>
        </Stack>
        <Stack radius="round" color="subtle" padding={4}>
          <Icon name={isOpen ? "keyboard_arrow_up" : "keyboard_arrow_down"} />
        </Stack>
      </Card>
      {isOpen && (
        <Stack gap={8} paddingLeft={16}>
          {tasks.map(task => (
            <Task key={task.id} task={task} />
          ))}
          <AddTodoTaskItem todoListId={list.id} />
        </Stack>
      )}
    </Stack>
  )
}
