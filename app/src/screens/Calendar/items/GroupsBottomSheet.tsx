/*
 * Switches the groups of a diary on and off. Each press goes straight to `setShown` from
 * `diary.useGroups`, so there is no confirm button, and closing the sheet undoes nothing.
 * `DayEditor` reads the same setting and shows or hides its sections to match.
 */
import { useTranslation } from "react-i18next"

import { SmallCheckbox } from "@/design/inputs/Checkbox"
import { BottomSheet, type BottomSheetProps } from "@/design/overlays/BottomSheet"
import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import type { DiaryKind } from "./diaryKinds"

type GroupsBottomSheetProps = Pick<BottomSheetProps, "isVisible" | "onClose"> & { diary: DiaryKind }

/** Chooses the groups that the user wants to see. */
export const GroupsBottomSheet = ({ diary, ...sheet }: GroupsBottomSheetProps) => {
  const { t } = useTranslation()
  // A hook taken from a prop: a mounted sheet should keep the same `diary`, as another one may
  // call other hooks, which React doesn't allow between renders.
  const { shown, setShown } = diary.useGroups()
  return (
    <BottomSheet {...sheet} accentScope={diary.accent}>
      <Stack gap={16} padding={24} paddingTop={0}>
        <Text font="h2" role="heading">
          {t(`${diary.texts}.CUSTOMIZE_TITLE`)}
        </Text>
        <Stack gap={8}>
          {diary.groups.map(({ name }) => {
            // Used by the row to send the opposite value, whereas the checkbox reports its own new
            // value: from true both send false.
            const isShown = shown.includes(name)
            return (
              <Pressable
                key={name}
                feedback="none"
                // The box inside it is what screen readers and the keyboard reach.
                accessible={false}
                tabIndex={-1}
                accessibilityRole="none"
                onPress={() => setShown(name, !isShown)}
                padding={16}
                radius="lg"
                accentScope={diary.accent}
                color={isShown ? "accentTertiary" : "subtle"}
              >
                <SmallCheckbox
                  label={t(`${diary.itemTexts}.SECTIONS.${name}`)}
                  accent={diary.accent}
                  checked={isShown}
                  onChange={value => setShown(name, value)}
                />
              </Pressable>
            )
          })}
        </Stack>
      </Stack>
    </BottomSheet>
  )
}
