/*
 * Connects the generic form to the creation of a task in the given list.
 */
import { useTranslation } from "react-i18next"

import { logAddTodoTask } from "@/analytics/trackerEvents"
import { useCreateTodoTask } from "@/api/todo"

import { AddItem } from "./AddItem"

/** How a task that couldn't be created is reported. */
export const TASK_FAILURE = {
  meta: { failureMessage: "JOURNALING.TODO.ADD_TASK.ERRORS.CREATE_TASK_FAIL" },
}

export const AddTodoTaskItem = ({ todoListId }: { todoListId: number }) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.TODO.ADD_TASK.TASK_INPUT" })
  const { mutateAsync: create } = useCreateTodoTask(TASK_FAILURE)
  return (
    <AddItem
      addButtonLabel={t("LABEL")}
      inputLabel={t("LABEL")}
      inputPlaceholder={t("PLACEHOLDER")}
      onSubmit={async title => {
        // The form sends only a title, so whether there is a reminder is read from the created
        // task. If creation fails, nothing is logged and the form stays open.
        const { data } = await create({ todoListId, title })
        void logAddTodoTask({ reminder: !!data.reminder })
      }}
    />
  )
}
