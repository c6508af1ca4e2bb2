/*
 * Collects a title, a list and an optional reminder day, and creates a task from them.
 * react-hook-form holds the title and the reminder fields, while the list id lives in
 * useChosenList, so the button has to check both the form's validity and the id. After a
 * successful request the screen goes back; after a failed one it stays with its values.
 */
import { useState } from "react"
import { useForm } from "react-hook-form"
import { useTranslation } from "react-i18next"

import { logAddTodoList, logAddTodoTask } from "@/analytics/trackerEvents"
import { useWhenInFront } from "@/api/http/screenFocus"
import { type TodoList, useCreateTodoTask, useTodoLists } from "@/api/todo"
import { Button } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { DatePickerForm } from "@/design/inputs/DatePickerForm"
import { FormInputWrapper } from "@/design/inputs/FormInputWrapper"
import { TextInputForm } from "@/design/inputs/TextInputForm"
import { ToggleForm } from "@/design/inputs/ToggleForm"
import { KeyboardAvoidingSafeScrollView } from "@/design/KeyboardAvoidingSafeScrollView"
import { Loaded } from "@/design/Loaded"
import { Text } from "@/design/Text"
import { NotificationModal } from "@/navigation/NotificationPrompt"
import { goBack } from "@/navigation/navigate"

import { formScreenStyles } from "../shared/formScreenStyles"
import { AddTodoListItem } from "./AddTodoListItem"
import { TASK_FAILURE } from "./AddTodoTaskItem"
import { Dropdown } from "./Dropdown"
import { getFirstReminderDay, toReminder } from "./reminders"

/** The selected list: the first one, until the user chooses another. */
const useChosenList = (lists?: readonly TodoList[]) => {
  // Undefined until the lists have loaded, and again if they turn out to be empty; the submit
  // button is disabled meanwhile.
  const [chosenId, choose] = useState<number>()
  // Setting state while rendering makes React render again before the children, so no stale id is
  // shown. With lists 4 and 9 the first pass chooses 4, and if 4 disappears the next one chooses
  // 9. The last condition ends the loop for an empty array, where both sides are undefined. An id
  // given to choose lasts only if the lists already hold it.
  if (lists && !lists.some(({ id }) => id === chosenId) && lists.at(0)?.id !== chosenId)
    choose(lists.at(0)?.id)
  return [chosenId, choose] as const
}

const NewTaskScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.TODO.ADD_TASK" })
  const reading = useTodoLists()
  const [todoListId, chooseList] = useChosenList(reading.data)
  // Set by the reminder toggle through its onChange. Closing the modal only resets this flag and
  // leaves hasReminder as the user set it.
  const [isAskingPermission, setIsAskingPermission] = useState(false)
  const { mutateAsync: create } = useCreateTodoTask(TASK_FAILURE)
  const whenInFront = useWhenInFront()
  // The defaults count for the first render only; a later first reminder day does not overwrite
  // the field, though it does move the picker's minimumDate.
  const { control, handleSubmit, formState, watch } = useForm({
    mode: "onTouched",
    defaultValues: { title: "", hasReminder: false, reminderDate: getFirstReminderDay() },
  })

  // handleSubmit calls this only with valid values, and isSubmitting stays true until the returned
  // promise settles, which keeps the button loading during the request.
  const submit = handleSubmit(async ({ title, hasReminder, reminderDate }) => {
    if (todoListId === undefined) return
    // The date field has a value even while the toggle is off, so the toggle decides. A chosen
    // "2026-03-28" is sent as 9:00 local time on that day, in ISO form.
    const reminder = hasReminder ? toReminder(reminderDate) : undefined
    try {
      const { data } = await create({ todoListId, title: title.trim(), reminder })
      void logAddTodoList()
      void logAddTodoTask({ reminder: !!data.reminder })
    } catch {
      // The failure has been shown, and the form keeps its values.
      return
    }
    // Not awaited, so the submitting state ends with the request and not with the navigation.
    void whenInFront(Promise.resolve()).then(() => goBack())
  })

  return (
    <>
      <KeyboardAvoidingSafeScrollView style={formScreenStyles.container}>
        <NavBar title={t("NAVBAR")} />
        <TextInputForm
          name="title"
          control={control}
          rules={{ required: true }}
          label={t("TASK_INPUT.LABEL")}
          placeholder={t("TASK_INPUT.PLACEHOLDER")}
          errorMessage={error => (error ? t(`ERRORS.${error.type}`) : "")}
        />
        <Loaded reading={reading}>
          <FormInputWrapper label={t("LIST")}>
            <Dropdown
              label={t("LIST")}
              options={(reading.data ?? []).map(({ id, title }) => ({ value: id, label: title }))}
              selected={todoListId}
              onChange={chooseList}
            />
            <AddTodoListItem onCreated={({ id }) => chooseList(id)} />
          </FormInputWrapper>
        </Loaded>
        <ToggleForm
          name="hasReminder"
          control={control}
          label={t("REMINDER.TOGGLE")}
          reverse
          onChange={setIsAskingPermission}
        />
        {watch("hasReminder") && (
          <DatePickerForm
            name="reminderDate"
            control={control}
            mode="date"
            label={t("REMINDER.LABEL")}
            minimumDate={getFirstReminderDay()}
          />
        )}
        <Text font="bodySm" color="secondary">
          {t("REMINDER.INFO")}
        </Text>
        <Button
          size="lg"
          label={t("CTA")}
          disabled={!formState.isValid || todoListId === undefined}
          isLoading={formState.isSubmitting}
          onPress={submit}
          style={{ marginTop: "auto" }}
        />
      </KeyboardAvoidingSafeScrollView>
      <NotificationModal
        isVisible={isAskingPermission}
        dayBefore={false}
        onClose={() => setIsAskingPermission(false)}
      />
    </>
  )
}

export default NewTaskScreen
