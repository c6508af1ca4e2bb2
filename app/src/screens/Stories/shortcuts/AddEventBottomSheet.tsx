/*
 * Shows a bottom sheet with a section of tool tiles for each family member. `useShortcutEvents`
 * gathers the user's data and derives the sections from it, and `Section` draws one of them. A
 * press on a tile travels up through `onSelect` to `select`, which closes the sheet and opens the
 * tool.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"
import { ScrollView } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { useCyclePreferences } from "@/api/cyclePreferences"
import { BottomSheet } from "@/design/overlays/BottomSheet"
import { Stack } from "@/design/Stack"
import { Tag } from "@/design/Tag"
import { type AccentName, DEVICE_CONSTANTS } from "@/design/tokens"
import {
  useIsUserMale,
  useSelectCurrentChildren,
  useSelectCurrentPregnancy,
} from "@/store/slices/user"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"

import { ToolSuggestion } from "../../shared/ToolSuggestion"
import {
  getShortcutSections,
  type OfferedShortcut,
  openShortcut,
  type ShortcutSection,
} from "./shortcutSections"

const ACCENTS: Record<ShortcutSection["type"], AccentName> = {
  cycle: "lilac",
  pregnancy: "sea",
  child: "mandarin",
}

/**
 * Both the gap and the inset are used in the layout and in `TILE_WIDTH`, so they have to change
 * together. On a window 390 wide a tile gets (390 - 32 - 24) / 4 = 83.5 points.
 */
const GAP = 8
const INSET = 16
/** Four in a row, so that their names fit. */
const TILE_WIDTH = (DEVICE_CONSTANTS.WINDOW_WIDTH - 2 * INSET - 3 * GAP) / 4

const useShortcutEvents = () => {
  // Takes no part in the calculation itself. It makes the memo run again on a new day, and while
  // it is falsy there are no sections.
  const today = useRefreshEveryDay()
  const isMale = useIsUserMale()
  // Just the presence of data matters. Preferences that haven't loaded count as none.
  const hasCyclePreferences = !!useCyclePreferences().data
  const pregnancy = useSelectCurrentPregnancy()
  const children = useSelectCurrentChildren()
  return useMemo(
    // Computed again every day, as the tools depend on a child's age.
    () => today && getShortcutSections({ isMale, hasCyclePreferences, pregnancy, children }),
    [today, isMale, hasCyclePreferences, pregnancy, children],
  )
}

interface SectionProps {
  section: ShortcutSection
  onSelect: (shortcut: OfferedShortcut) => void
}

const Section = ({ section, onSelect }: SectionProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "HOME.STORIES.GLOBAL.TARGET" })
  const { type, child, shortcuts } = section
  // Functions, so that just the text for this section's type is looked up. It serves as the
  // visible tag and as the accessible name of the group.
  const labels = {
    cycle: () => t("USER"),
    pregnancy: () => t("PREGNANCY"),
    child: () => t("CHILD", { name: child?.firstName }),
  }
  return (
    <Stack gap={8} role="group" aria-label={labels[type]()}>
      <Tag
        alignSelf="flex-start"
        label={labels[type]()}
        leftComponent={child && { type: "avatar", picture: child.image }}
      />
      <Stack.Row wrap gap={GAP}>
        {shortcuts.map(offered => (
          <ToolSuggestion
            key={offered.id}
            tool={offered.tool}
            shortcut={offered.shortcut}
            accentScope={ACCENTS[type]}
            width={TILE_WIDTH}
            onPress={() => onSelect(offered)}
          />
        ))}
      </Stack.Row>
    </Stack>
  )
}

/** Offers the tools of each family member for a new entry. */
export const AddEventBottomSheet = ({ onClose }: { onClose: () => void }) => {
  // The sheet's own safe insets are off, so the bottom inset goes into the padding of the scrolled
  // content. An inset of 34 gives a padding of 50 below the last tile.
  const { bottom } = useSafeAreaInsets()
  const sections = useShortcutEvents()
  const select = (shortcut: OfferedShortcut) => {
    // Closing comes first, so that the sheet isn't still open when the user returns from the tool.
    onClose()
    openShortcut(shortcut)
  }
  // `isVisible` is constant: the sheet shows as long as its parent renders it, and `onClose` must
  // make the parent stop.
  return (
    <BottomSheet isVisible backgroundColor="secondary" withSafeInsets={false} onClose={onClose}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={{ maxHeight: 0.66 * DEVICE_CONSTANTS.WINDOW_HEIGHT }}
        contentContainerStyle={{ gap: 16, paddingHorizontal: INSET, paddingBottom: bottom + 16 }}
      >
        {(sections || []).map(section => (
          <Section key={section.renderId} section={section} onSelect={select} />
        ))}
      </ScrollView>
    </BottomSheet>
  )
}
