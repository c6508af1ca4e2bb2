/*
 * Lists the to-do lists as rows and owns the state that they share: the list being renamed with
 * its typed title, and the list whose deletion awaits confirmation. Each is a single value, so
 * only one list at a time can be in either state. Renaming goes straight to the mutation, while
 * deleting passes through the modal first.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { type TodoList, useCreateTodoList, useDeleteTodoList, useTodoLists } from "@/api/todo"
import { NavBar } from "@/design/bars/NavBar"
import { KeyboardAvoidingSafeScrollView } from "@/design/KeyboardAvoidingSafeScrollView"
import { Loaded } from "@/design/Loaded"
import { AlertModal } from "@/design/overlays/AlertModal"
import { Text } from "@/design/Text"

import { AddTodoListItem } from "./AddTodoListItem"
import { ListManager } from "./ListManager"

interface DeleteListModalProps {
  isVisible: boolean
  isSubmitting: boolean
  onPress: () => void
  onCancelPress: () => void
}

/**
 * Closing the modal and its second button both cancel. During the deletion that button is
 * disabled.
 */
const DeleteListModal = ({
  isVisible,
  isSubmitting,
  onPress,
  onCancelPress,
}: DeleteListModalProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.TODO.MANAGE.MODAL" })
  return (
    <AlertModal
      isVisible={isVisible}
      onClose={onCancelPress}
      title={t("TITLE")}
      description={t("DESCRIPTION")}
      inlineActions={false}
      primaryAction={{ label: t("CTA"), isLoading: isSubmitting, onPress }}
      secondaryAction={{ label: t("CTA2"), disabled: isSubmitting, onPress: onCancelPress }}
    />
  )
}

/** Changes the titles of lists, deletes lists and adds new ones. */
const ManageListsScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.TODO.MANAGE" })
  const reading = useTodoLists()
  // Serves for renaming here: `save` passes the whole list, with its id and the new title.
  const { mutate: update, isPending: isSaving } = useCreateTodoList()
  const { mutate: remove, isPending: isRemoving } = useDeleteTodoList()
  // Holds the typed text, not the saved title. While it is set, the other rows are disabled.
  const [edited, setEdited] = useState<Pick<TodoList, "id" | "title">>()
  const [deletedId, setDeletedId] = useState<number>()

  const save = (list: TodoList) => {
    const title = edited?.title.trim()
    const stop = () => setEdited(undefined)
    // Blank or unchanged text ends the editing without a request: for a list called "Baby", typing
    // " Baby " sends nothing. Otherwise the field closes only on success, so a failed rename keeps
    // the text.
    if (!title || title === list.title) stop()
    else update({ ...list, title }, { onSuccess: stop })
  }
  const removeList = () => {
    // Compared with undefined rather than tested for truth, so an id of 0 would work too.
    if (deletedId === undefined) return
    remove(deletedId, {
      // Runs after success and failure alike. Clearing `edited` matters if the deleted list was
      // being renamed: its id would match no row any more, and the remaining rows would all stay
      // disabled.
      onSettled: () => {
        setDeletedId(undefined)
        setEdited(undefined)
      },
    })
  }

  return (
    <>
      <KeyboardAvoidingSafeScrollView style={{ flexGrow: 1, padding: 16, gap: 16 }}>
        <NavBar title={t("NAVBAR")} />
        <Loaded reading={reading}>
          {reading.data?.map(list => (
            <ListManager
              key={list.id}
              list={list}
              title={edited?.id === list.id ? edited.title : undefined}
              isSaving={isSaving}
              disabled={!!edited && edited.id !== list.id}
              onChange={title => setEdited({ id: list.id, title })}
              onSubmit={() => save(list)}
              onDeletePress={() => setDeletedId(list.id)}
            />
          ))}
          {reading.data?.length === 0 && <Text align="center">{t("EMPTY")}</Text>}
        </Loaded>
        <AddTodoListItem buttonLabel={t("ADD_LIST")} />
      </KeyboardAvoidingSafeScrollView>
      <DeleteListModal
        isVisible={deletedId !== undefined}
        isSubmitting={isRemoving}
        onPress={removeList}
        onCancelPress={() => setDeletedId(undefined)}
      />
    </>
  )
}

export default ManageListsScreen
