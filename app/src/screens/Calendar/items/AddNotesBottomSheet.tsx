/*
 * Takes a short text for a new item and, while the user types, searches the items in the kind's
 * groups for similar labels. The text ends in one of two ways: it is handed to `onAdd` as a new
 * item, or a match is pressed and goes to `onMatchPress` instead. Either way the sheet asks to be
 * closed; it doesn't store or tick anything itself.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { TextInput } from "@/design/inputs/TextInput"
import { BottomSheet } from "@/design/overlays/BottomSheet"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { checkInString, normalizeMyString } from "@/domain/text"

import { type ItemKind, useItemLabel } from "./itemKinds"
import { OutlineSelector } from "./OutlineSelector"

const LONGEST_ITEM = 24
/**
 * Counted after trimming: " a " is one character and finds nothing, " ab " is two and starts the
 * search.
 */
const SHORTEST_SEARCH = 2

interface AddNotesBottomSheetProps {
  kind: ItemKind
  onClose: () => void
  /** Called with a new item of the user's own. */
  onAdd: (item: string) => void
  /** Called with an existing item of that name. */
  onMatchPress: (item: string) => void
}

const useMatches = (kind: ItemKind, text: string) => {
  // Stays above the early return, since a hook must run in each render, also while the text is too
  // short.
  const getLabel = useItemLabel(kind)
  if (text.length < SHORTEST_SEARCH) return []
  const needle = normalizeMyString(text)
  return kind.groups
    .flatMap(({ items }) => items)
    .map(item => ({ item, label: getLabel(item) }))
    .filter(({ label }) => checkInString(needle, label))
}

/** Lets the user add an item, and offers existing ones with a similar name. */
export const AddNotesBottomSheet = ({
  kind,
  onClose,
  onAdd,
  onMatchPress,
}: AddNotesBottomSheetProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.COMPONENTS.NOTES.ADD" })
  const [text, setText] = useState("")
  const item = text.trim()
  const matches = useMatches(kind, item)

  const add = () => {
    // The disabled button doesn't stop the keyboard's submit key, which calls this as well, so
    // blank text is turned away here.
    if (!item) return
    onAdd(item)
    onClose()
  }

  return (
    <BottomSheet isVisible onClose={onClose} accentScope={kind.accent}>
      <Stack gap={24} padding={24} paddingTop={0}>
        <Stack gap={8}>
          <Text font="h2" role="heading">
            {t("TITLE")}
          </Text>
          <Text>{t("SUBTITLE")}</Text>
        </Stack>
        {matches.length > 0 && (
          <Stack gap={12}>
            <Text font="bodyMdBold">{t("MATCHING_ENTRIES")}</Text>
            <Stack.Scroll
              horizontal
              showsHorizontalScrollIndicator={false}
              keyboardShouldPersistTaps="handled"
              gap={8}
              bleed={24}
              paddingHorizontal={24}
            >
              {matches.map(match => (
                <OutlineSelector
                  key={match.item}
                  label={match.label}
                  onSelect={() => {
                    // Closes first, as the caller may react to the match with an alert of its own,
                    // which shouldn't compete with the sheet.
                    onClose()
                    onMatchPress(match.item)
                  }}
                />
              ))}
            </Stack.Scroll>
          </Stack>
        )}
        <TextInput
          autoFocus
          accessibilityLabel={t("TITLE")}
          placeholder={t("INPUT_PLACEHOLDER")}
          value={text}
          maxLength={LONGEST_ITEM}
          onChangeText={setText}
          onSubmitEditing={add}
        />
        <Button size="lg" alignSelf="stretch" label={t("CTA")} disabled={!item} onPress={add} />
      </Stack>
    </BottomSheet>
  )
}
