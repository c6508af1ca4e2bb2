/*
 * Two buttons around the list of the user's own items, which `diary.useOwnItems` provides. One
 * adds an item or ticks an existing one with a similar name; the other removes items from the
 * list. Both mount their sheet only while it is open, so typed text and selections are gone the
 * next time.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { IconButton } from "@/design/IconButton"
import { AlertModal } from "@/design/overlays/AlertModal"

import { AddNotesBottomSheet } from "./AddNotesBottomSheet"
import type { DiaryKind } from "./diaryKinds"
import { EditNotesBottomSheet } from "./EditNotesBottomSheet"

/** The button after the user's own items that adds one. */
export const AddOwnItemButton = ({
  diary,
  onMatch,
}: {
  diary: DiaryKind
  /** Called with an existing item of that name. */
  onMatch: (item: string) => void
}) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.COMPONENTS.NOTES.ADD" })
  const { add } = diary.useOwnItems()
  const { shown, setShown } = diary.useGroups()
  const [isOpen, setIsOpen] = useState(false)
  // Doubles as the switch of the alert, which is visible while a name is set.
  const [hiddenGroup, setHiddenGroup] = useState<string>()
  const forget = () => setHiddenGroup(undefined)

  // Ticks the item first, whatever the user then answers. If its group is hidden the tick couldn't
  // be seen in the editor, so the alert offers to show that group; if the group is shown already,
  // no question is asked.
  const takeMatch = (item: string) => {
    onMatch(item)
    const { name } = diary.getGroup(item)
    if (!shown.includes(name)) setHiddenGroup(name)
  }

  return (
    <>
      <IconButton
        name="add"
        variant="accent"
        aria-label={t("TITLE")}
        onPress={() => setIsOpen(true)}
      />
      {isOpen && (
        <AddNotesBottomSheet
          kind={diary}
          onClose={() => setIsOpen(false)}
          onAdd={add}
          onMatchPress={takeMatch}
        />
      )}
      <AlertModal
        isVisible={!!hiddenGroup}
        onClose={forget}
        title={t("MATCH_FROM_HIDDEN_CATEGORY_ALERT.TITLE")}
        description={t("MATCH_FROM_HIDDEN_CATEGORY_ALERT.DESCRIPTION")}
        primaryAction={{
          label: t("MATCH_FROM_HIDDEN_CATEGORY_ALERT.PRIMARY_ACTION"),
          onPress: () => {
            if (hiddenGroup) setShown(hiddenGroup, true)
            forget()
          },
        }}
        secondaryAction={{
          label: t("MATCH_FROM_HIDDEN_CATEGORY_ALERT.SECONDARY_ACTION"),
          onPress: forget,
        }}
      />
    </>
  )
}

/** Opens the sheet that removes the user's own items. Hidden while there are none. */
export const EditOwnItemsButton = ({ diary }: { diary: DiaryKind }) => {
  const { t } = useTranslation()
  const { list, remove } = diary.useOwnItems()
  const [isOpen, setIsOpen] = useState(false)
  // After the last own item is removed, this takes away the button and the sheet together.
  if (!list.length) return null
  return (
    <>
      <Button
        variant="ghost"
        label={t("COMMON.EDIT_LABEL")}
        rightIcon={{ name: "chevron_right" }}
        onPress={() => setIsOpen(true)}
      />
      {isOpen && (
        <EditNotesBottomSheet
          items={list}
          accent={diary.accent}
          onClose={() => setIsOpen(false)}
          onRemove={remove}
        />
      )}
    </>
  )
}
