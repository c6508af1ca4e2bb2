/*
 * Lets the user write a short note of their own in a bottom sheet. The form keeps the raw text;
 * submitting passes it through `toNote`, adds the result to the notes in the store, hands it to
 * the caller and then closes. Blank text keeps the form open with an error until the text is
 * edited.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"
import { KeyboardAvoidingView } from "react-native"

import { Button } from "@/design/Button"
import { FormInputWrapper } from "@/design/inputs/FormInputWrapper"
import { TextInput } from "@/design/inputs/TextInput"
import { BottomSheet } from "@/design/overlays/BottomSheet"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { useAppDispatch } from "@/store/hooks"
import { symptomsNotesCreators } from "@/store/slices/symptomsNotes"
import { SectionTitle } from "@/trackers/home/SectionTitle"

import { toNote } from "./selection"

/**
 * Also the length at which `ModifyNoteComponent` shortens its labels. It counts UTF-16 units, so
 * one emoji can use up two or more.
 */
export const NOTE_LENGTH = 24

interface AddNoteProps {
  onSubmit: (note: string) => void
  onClose: () => void
}

const AddNoteForm = ({ onSubmit, onClose }: AddNoteProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FERTILITY.SYMPTOMS.ADD_NOTE" })
  const dispatch = useAppDispatch()
  const [text, setText] = useState("")
  const [isRefused, setIsRefused] = useState(false)

  const submit = () => {
    const note = toNote(text)
    // The button is disabled only for an empty field, so a text of spaces gets this far. `toNote`
    // trims it to "", which is refused here.
    if (!note) {
      setIsRefused(true)
      return
    }
    // The store and the caller get the same normalised text. If they differed, the list would show
    // the stored note as not chosen beside the chosen one: for "HAPPY" both receive "Happy".
    dispatch(symptomsNotesCreators.add(note))
    onSubmit(note)
    onClose()
  }

  return (
    <KeyboardAvoidingView behavior="padding">
      <Stack gap={24} padding={24} paddingTop={0}>
        <SectionTitle>{t("TITLE")}</SectionTitle>
        <FormInputWrapper
          label={t("SUBTITLE")}
          isError={isRefused}
          additionalInfo={isRefused ? t("ERROR.EMPTY") : undefined}
        >
          <Stack>
            <TextInput
              accessibilityLabel={t("SUBTITLE")}
              placeholder={t("INPUT_PLACEHOLDER")}
              value={text}
              maxLength={NOTE_LENGTH}
              autoFocus
              showIdleBorder
              isError={isRefused}
              onChangeText={changed => {
                setIsRefused(false)
                // A text that is too long is dropped as a whole, not cut, so the field keeps its
                // previous content. With 24 characters in place, a change to 25 has no effect.
                if (changed.length <= NOTE_LENGTH) setText(changed)
              }}
              onSubmitEditing={submit}
              blurOnSubmit={false}
              style={{ height: 64 }}
            />
            <Stack.Absolute right={8} bottom={4} aria-hidden>
              <Text font="bodyXs" color="secondary">
                {`${text.length} / ${NOTE_LENGTH}`}
              </Text>
            </Stack.Absolute>
          </Stack>
        </FormInputWrapper>
        <Button size="lg" alignSelf="stretch" label={t("CTA")} disabled={!text} onPress={submit} />
      </Stack>
    </KeyboardAvoidingView>
  )
}

/** Takes a text of the user's own among the symptoms. */
export const AddNoteComponent = ({
  isVisible,
  ...props
}: AddNoteProps & { isVisible: boolean }) => (
  <BottomSheet isVisible={isVisible} onClose={props.onClose}>
    <AddNoteForm {...props} />
  </BottomSheet>
)
