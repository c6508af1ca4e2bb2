/*
 * Connects the generic form to the creation of a to-do list and tells the parent about the new
 * list if it asked for that.
 */
import { useTranslation } from "react-i18next"

import { logAddTodoList } from "@/analytics/trackerEvents"
import { type TodoList, useCreateTodoList } from "@/api/todo"

import { AddItem } from "./AddItem"

const LIST_FAILURE = {
  meta: { failureMessage: "JOURNALING.TODO.ADD_TASK.ERRORS.CREATE_LIST_FAIL" },
}

interface AddTodoListItemProps {
  buttonLabel?: string
  onCreated?: (list: TodoList) => void
}

export const AddTodoListItem = ({ buttonLabel, onCreated }: AddTodoListItemProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.TODO.ADD_TASK.LIST_INPUT" })
  const { mutateAsync: create } = useCreateTodoList(LIST_FAILURE)
  return (
    <AddItem
      addButtonLabel={buttonLabel ?? t("LABEL")}
      inputLabel={t("LABEL")}
      inputPlaceholder={t("PLACEHOLDER")}
      onSubmit={async title => {
        // A failure rejects here, which skips the log and the callback. The rejection reaches the
        // form, which then stays open with the text.
        const { data } = await create({ title })
        void logAddTodoList()
        onCreated?.(data)
      }}
    />
  )
}
