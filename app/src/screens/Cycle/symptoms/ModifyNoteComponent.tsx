/*
 * Shows the user's own notes as chips and removes the ones picked. The picks are kept locally, and
 * the store is untouched until the button sends them off together and closes the sheet. Closing it
 * any other way dispatches nothing.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"
import { Button } from "@/design/Button"
import { Chip } from "@/design/bars/ScrollableTabBar/Chip"
import { BottomSheet } from "@/design/overlays/BottomSheet"
import { Stack } from "@/design/Stack"
import { useAppDispatch, useAppSelector } from "@/store/hooks"
import { symptomsNotesCreators } from "@/store/slices/symptomsNotes"
import { SectionTitle } from "@/trackers/home/SectionTitle"

import { NOTE_LENGTH } from "./AddNoteComponent"

/**
 * Shortens the label alone; selection and removal work with the full text, so two notes that begin
 * alike stay distinct. A note of 30 characters shows its first 24 and three dots.
 */
const shorten = (note: string) =>
  note.length > NOTE_LENGTH ? `${note.slice(0, NOTE_LENGTH)}...` : note

const NotesToDelete = ({ onClose }: { onClose: () => void }) => {
  const { t } = useTranslation("translation", { keyPrefix: "FERTILITY.SYMPTOMS.MODIFY_NOTE" })
  const dispatch = useAppDispatch()
  // The text is a note's only identity, both as React key and in `chosen`, so this counts on the
  // list holding no text twice.
  const notes = useAppSelector(state => state.symptomsNotes.data)
  const [chosen, setChosen] = useState<readonly string[]>([])

  // Builds a new array each time, as React needs a new reference to render again. With "Yoga"
  // chosen, pressing "Tea" gives both, and pressing "Yoga" then leaves "Tea".
  const toggle = (note: string) =>
    setChosen(chosen.includes(note) ? chosen.filter(other => other !== note) : [...chosen, note])

  const remove = () => {
    dispatch(symptomsNotesCreators.remove([...chosen]))
    onClose()
  }

  return (
    <Stack gap={24} padding={24} paddingTop={0}>
      <SectionTitle>{t("TITLE")}</SectionTitle>
      <Stack.Scroll style={{ maxHeight: 320 }}>
        <Stack.Row wrap gap={8}>
          {notes.map(note => (
            <Chip
              key={note}
              label={shorten(note)}
              isSelected={chosen.includes(note)}
              onPress={() => toggle(note)}
              borderWidth={1}
              borderColor="primary"
            />
          ))}
        </Stack.Row>
      </Stack.Scroll>
      <Button
        size="lg"
        alignSelf="stretch"
        label={t("CTA")}
        disabled={chosen.length === 0}
        onPress={remove}
      />
    </Stack>
  )
}

/** Takes the user's own texts off the list; what was recorded with them stays. */
export const ModifyNoteComponent = ({
  isVisible,
  onClose,
}: {
  isVisible: boolean
  onClose: () => void
}) => (
  <BottomSheet isVisible={isVisible} onClose={onClose}>
    <NotesToDelete onClose={onClose} />
  </BottomSheet>
)
