/*
 * Joins a TaskCard to the requests for one task: pressing the card toggles it, the button beside
 * it deletes it, and a date dialog sets its reminder. Title and reminder are read from the task,
 * but the done state comes from useTickTask. Because of memo, a changed task has to arrive as a
 * new object to be shown.
 */
import { memo, useState } from "react"
import { useTranslation } from "react-i18next"

import { type TodoTask, useChangeTodoTask, useDeleteTodoTask, useTickTask } from "@/api/todo"
import { IconButton } from "@/design/IconButton"
import { DatePickerDialog } from "@/design/inputs/DatePickerDialog"
import { Stack } from "@/design/Stack"

import { getFirstReminderDay, toReminder } from "./reminders"
import { TaskCard } from "./TaskCard"

/** A task, with buttons that tick it, set a reminder or delete it. */
export const Task = memo(({ task }: { task: TodoTask }) => {
  const { t } = useTranslation()
  const { isDone, toggle } = useTickTask(task)
  const { change } = useChangeTodoTask(task)
  const { mutate: remove, isPending: isRemoving } = useDeleteTodoTask()
  // The dialog opens only for an open task without a reminder, because in the other cases TaskCard
  // shows no label to press.
  const [isChoosingDay, setIsChoosingDay] = useState(false)
  return (
    <Stack.Row align="center" gap={8}>
      <TaskCard
        title={task.title}
        reminder={task.reminder}
        isDone={isDone}
        onCardPress={toggle}
        onReminderPress={() => setIsChoosingDay(true)}
      />
      <IconButton
        name="delete"
        variant="ghost"
        color="secondary"
        aria-label={t("JOURNALING.TODO.PERSO.TASK.DELETE", { title: task.title })}
        isLoading={isRemoving}
        onPress={() => remove(task.id)}
      />
      <DatePickerDialog
        mode="date"
        value={getFirstReminderDay()}
        minimumDate={getFirstReminderDay()}
        isVisible={isChoosingDay}
        onClose={() => setIsChoosingDay(false)}
        onChange={day => change({ reminder: toReminder(day) })}
      />
    </Stack.Row>
  )
})
