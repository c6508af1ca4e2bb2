/*
 * Shows the app's toasts, bottom sheets and alerts behind buttons, so that they can be opened by
 * hand. A sheet or alert here gets its visibility from a boolean in the component that renders it:
 * a button sets it to true and the overlay's callbacks set it back. Toasts need no such state,
 * because they are fired through the function that usePopup returns. Nothing is shared between the
 * samples, so opening one leaves the state of the others alone.
 */
import { useState } from "react"
import { Button } from "@/design/Button"
import { TextInput } from "@/design/inputs/TextInput"
import { AlertModal } from "@/design/overlays/AlertModal"
import { BottomSheet } from "@/design/overlays/BottomSheet"
import ErrorModal from "@/design/overlays/ErrorModal"
import { usePopup } from "@/design/overlays/Popup"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { Section } from "../Section"

/**
 * Rendered twice: on the page itself and inside the form sheet, where it fires toasts while a
 * sheet is open. The second argument "error" is what sets the long message apart from the plain
 * toast.
 */
const ToastButtons = () => {
  const showPopup = usePopup()
  return (
    <Stack.Row gap={8} wrap>
      <Button label="Toast" onPress={() => showPopup("Added to your favourites")} />
      <Button
        label="Error toast"
        variant="subtle"
        onPress={() =>
          showPopup("This entry can't be saved because its date lies in the future.", "error")
        }
      />
    </Stack.Row>
  )
}

const FormSheet = () => {
  const [isOpen, setIsOpen] = useState(false)
  // Separate from isOpen, and ErrorModal is a sibling of the sheet, so closing the alert leaves
  // the sheet open. The button sets it through setTimeout with 0, which passes true to the setter
  // after the press handler has returned.
  const [isAlertOpen, setIsAlertOpen] = useState(false)
  // Held outside BottomSheet, so the typed text is still there when the sheet is closed and opened
  // again.
  const [note, setNote] = useState("")
  return (
    <>
      <Button label="Form sheet" onPress={() => setIsOpen(true)} />
      <BottomSheet isVisible={isOpen} onClose={() => setIsOpen(false)} testID="formSheet">
        <Stack padding={24} paddingTop={0} gap={16}>
          <Text font="h2">A note</Text>
          <TextInput
            showIdleBorder
            value={note}
            onChangeText={setNote}
            aria-label="Note"
            placeholder="What you type stays"
          />
          <ToastButtons />
          <Button
            label="Network alert"
            variant="accent"
            onPress={() => setTimeout(setIsAlertOpen, 0, true)}
          />
        </Stack>
      </BottomSheet>
      <ErrorModal isVisible={isAlertOpen} onClose={() => setIsAlertOpen(false)} />
    </>
  )
}

const LockedSheet = () => {
  const [isOpen, setIsOpen] = useState(false)
  // Counts the closing attempts reported by onPreventedClose. It is not reset when the sheet
  // closes, so a second opening goes on from the old number.
  const [refusals, setRefusals] = useState(0)
  return (
    <>
      <Button label="Locked sheet" onPress={() => setIsOpen(true)} />
      <BottomSheet
        isVisible={isOpen}
        accentScope="sea"
        backgroundColor="accentTertiary"
        preventClose
        onPreventedClose={() => setRefusals(refusals + 1)}
      >
        <Stack padding={24} paddingTop={0} gap={16}>
          <Text>This sheet closes only through its button.</Text>
          <Text>Refused: {refusals}</Text>
          <Button label="Close" onPress={() => setIsOpen(false)} />
        </Stack>
      </BottomSheet>
    </>
  )
}

const Alert = () => {
  const [isOpen, setIsOpen] = useState(false)
  // One handler serves dismissal and both actions, so neither choice does more than hide the
  // alert.
  const close = () => setIsOpen(false)
  return (
    <>
      <Button label="Alert" onPress={() => setIsOpen(true)} />
      <AlertModal
        isVisible={isOpen}
        onClose={close}
        alertType="Schwangerschaft"
        pictogram={{ name: "Calendar", accent: "sea" }}
        title="Schwangerschaft unterbrechen?"
        description="Die Einträge bleiben erhalten und können später wieder angezeigt werden."
        tip="Sie können das jederzeit ändern."
        primaryAction={{ label: "Unterbrechen", onPress: close }}
        secondaryAction={{ label: "Abbrechen", onPress: close }}
      />
    </>
  )
}

export const Overlays = () => (
  <Section title="Overlays">
    <ToastButtons />
    <Stack.Row gap={8} wrap>
      <FormSheet />
      <LockedSheet />
      <Alert />
    </Stack.Row>
  </Section>
)
