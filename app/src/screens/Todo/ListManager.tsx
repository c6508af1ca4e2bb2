/*
 * Shows one list as a row that is either a title with an edit button or a text field with a save
 * button. The row holds no state: the parent's `title` decides between the two, and saving or
 * deleting is only requested through callbacks.
 */
import { useTranslation } from "react-i18next"

import { isComplete, type TodoList } from "@/api/todo"
import { Icon } from "@/design/Icon/Icon"
import { IconButton } from "@/design/IconButton"
import { TextInput } from "@/design/inputs/TextInput"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

interface ListManagerProps {
  list: TodoList
  /** The text being typed; undefined while the list isn't edited. */
  title?: string
  isSaving: boolean
  /** Another list is being edited. */
  disabled: boolean
  /**
   * Called for each change of the text. The edit button calls it too, with the current title, and
   * the parent opens the field by passing that title back.
   */
  onChange: (title: string) => void
  onSubmit: () => void
  onDeletePress: () => void
}

export const ListManager = ({
  list,
  title,
  isSaving,
  disabled,
  onChange,
  onSubmit,
  onDeletePress,
}: ListManagerProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.TODO.MANAGE" })
  const isDone = isComplete(list)
  // An empty string still counts as editing, so clearing the field doesn't close it. Blank text
  // disables the save button, but the keyboard's submit key still calls `onSubmit`, so the parent
  // has to cope with a blank title.
  const isEdited = title !== undefined
  return (
    <Stack.Row align="center" gap={12} minHeight={48}>
      <Icon name={isDone ? "inventory" : "assignment"} size={24} />
      {isEdited ? (
        <TextInput
          autoFocus
          value={title}
          onChangeText={onChange}
          onSubmitEditing={onSubmit}
          editable={!isSaving}
          accessibilityLabel={t("RENAME", { title: list.title })}
          style={{ flex: 1 }}
        />
      ) : (
        <Text grow font="bodyMdBold" decorationLine={isDone ? "line-through" : undefined}>
          {list.title}
        </Text>
      )}
      {isEdited ? (
        <IconButton
          name="check"
          variant="ghost"
          aria-label={t("SAVE")}
          disabled={!title.trim()}
          isLoading={isSaving}
          onPress={onSubmit}
        />
      ) : (
        <IconButton
          name="edit"
          variant="ghost"
          aria-label={t("RENAME", { title: list.title })}
          disabled={disabled}
          onPress={() => onChange(list.title)}
        />
      )}
      <IconButton
        name="delete"
        variant="ghost"
        color="danger"
        aria-label={t("DELETE", { title: list.title })}
        disabled={disabled}
        onPress={onDeletePress}
      />
    </Stack.Row>
  )
}
