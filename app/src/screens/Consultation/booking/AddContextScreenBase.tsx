/*
 * Collects the text and pictures of a booking for whichever flow it is given. The text stays in
 * local state while it is typed and reaches the draft only with the next button, whereas pictures
 * are added to and removed from the draft at once. The stored phone number then decides between
 * the choice of medium and the recap.
 */
import { useRef, useState } from "react"
import { useTranslation } from "react-i18next"
import type { TextInput } from "react-native"

import { Button } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { hitSlop } from "@/design/IconButton"
import { MultilineTextInput } from "@/design/inputs/MultilineTextInput"
import { KeyboardAvoidingSafeScrollView } from "@/design/KeyboardAvoidingSafeScrollView"
import { Text } from "@/design/Text"
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks"

import { useFocusField } from "../../shared/useFocusField"
import { AddConsultationPictures } from "./AddConsultationPictures"
import type { BookingFlow } from "./flows"

/** Asks for the reason of the consultation, with pictures. */
export const AddContextScreenBase = ({ flow }: { flow: BookingFlow }) => {
  const { t } = useTranslation("translation", { keyPrefix: "CONSULTATIONS.ADD_CONSULTATION" })
  const dispatch = useAppDispatch()
  // Read directly in validate, at the time of the press, so the screen doesn't render again when
  // the user record changes.
  const store = useAppStore()
  const { reason: savedReason, files } = useAppSelector(flow.selectDraft)
  // Takes the saved reason on mount only, so coming back to the step shows the earlier text, but
  // later changes of the draft don't reach the field.
  const [reason, setReason] = useState(savedReason)
  const field = useRef<TextInput>(null)
  useFocusField(field)

  // The reason is saved before the next screen opens, so that the recap finds it in the draft. It
  // is saved as typed: trim only decides whether the button is enabled, so "  " can't be sent, but
  // "  cough" keeps its spaces.
  const validate = () => {
    dispatch(flow.creators.setReason(reason))
    // Without a phone number only a video call is possible.
    if (store.getState().user.data.phone) flow.open.medium()
    else flow.open.recap()
  }

  return (
    <KeyboardAvoidingSafeScrollView style={{ flexGrow: 1, padding: 16, gap: 24 }}>
      <NavBar title={t("TITLE")} />
      <Text>{t("DESCRIPTION")}</Text>
      <MultilineTextInput
        ref={field}
        testID="consultationMessage"
        aria-label={t("TITLE")}
        placeholder={t("TEXT_PLACEHOLDER")}
        hitSlop={hitSlop.medium}
        value={reason}
        onChangeText={setReason}
      />
      <AddConsultationPictures
        pictures={files}
        onAddPicture={address => dispatch(flow.creators.addFile(address))}
        onRemovePicture={address => dispatch(flow.creators.removeFile(address))}
      />
      <Button
        size="lg"
        alignSelf="stretch"
        testID="addConsultationNext"
        style={{ marginTop: "auto" }}
        label={t("NEXT")}
        disabled={!reason.trim()}
        onPress={validate}
      />
    </KeyboardAvoidingSafeScrollView>
  )
}
