/*
 * Lets the user choose some of their own items and hands them to `onRemove` in one go. Pressing a
 * pill only changes the local selection, so closing the sheet without the button removes nothing.
 * The selection lives as long as the component is mounted; `EditOwnItemsButton` mounts it on
 * opening, so it starts empty each time.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { BottomSheet } from "@/design/overlays/BottomSheet"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { type AccentName, DEVICE_CONSTANTS } from "@/design/tokens"

import { OutlineSelector } from "./OutlineSelector"

interface EditNotesBottomSheetProps {
  items: readonly string[]
  accent: AccentName
  onClose: () => void
  onRemove: (items: string[]) => void
}

/** Removes the user's own items from the list. Days that have them keep them. */
export const EditNotesBottomSheet = ({
  items,
  accent,
  onClose,
  onRemove,
}: EditNotesBottomSheetProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.COMPONENTS.NOTES.EDIT" })
  const [chosen, setChosen] = useState<string[]>([])
  // With Nap and Bath chosen, pressing Nap leaves Bath, and pressing Teeth then gives Bath, Teeth.
  // Items are told apart by their text, so the list must not contain one twice.
  const toggle = (item: string) =>
    setChosen(chosen.includes(item) ? chosen.filter(other => other !== item) : [...chosen, item])

  return (
    <BottomSheet isVisible onClose={onClose} accentScope={accent}>
      <Stack gap={24} padding={24} paddingTop={0}>
        <Text font="h2" role="heading">
          {t("TITLE")}
        </Text>
        <Stack.Scroll style={{ flexGrow: 0, maxHeight: DEVICE_CONSTANTS.WINDOW_HEIGHT / 2 }}>
          <Stack.Row wrap style={{ columnGap: 8, rowGap: 16 }}>
            {items.map(item => (
              <OutlineSelector
                key={item}
                label={item}
                selected={chosen.includes(item)}
                onSelect={() => toggle(item)}
              />
            ))}
          </Stack.Row>
        </Stack.Scroll>
        <Button
          size="lg"
          alignSelf="stretch"
          label={t("CTA")}
          disabled={chosen.length === 0}
          onPress={() => {
            onRemove(chosen)
            onClose()
          }}
        />
      </Stack>
    </BottomSheet>
  )
}
