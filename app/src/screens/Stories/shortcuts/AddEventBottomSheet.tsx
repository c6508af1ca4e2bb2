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

import { type ToolInstance, ToolSuggestion } from "../../shared/ToolSuggestion"
import { openShortcut } from "./openShortcut"
import { getShortcutSections, type ShortcutSection } from "./shortcutSections"

const ACCENTS: Record<ShortcutSection["type"], AccentName> = {
  fertility: "lilac",
  pregnancy: "sea",
  child: "mandarin",
}

const GAP = 8
const INSET = 16
/** Four in a row, so that their names fit. */
const TILE_WIDTH = (DEVICE_CONSTANTS.WINDOW_WIDTH - 2 * INSET - 3 * GAP) / 4

const useShortcutEvents = () => {
  const today = useRefreshEveryDay()
  const isMale = useIsUserMale()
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
  onSelect: (section: ShortcutSection, shortcut: ToolInstance) => void
}

const Section = ({ section, onSelect }: SectionProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "HOME.STORIES.GLOBAL.TARGET" })
  const { type, tools } = section
  const labels = {
    fertility: () => t("USER"),
    pregnancy: () => t("PREGNANCY"),
    child: () => t("CHILD", { name: type === "child" ? section.target.firstName : "" }),
  }
  return (
    <Stack gap={8} role="group" aria-label={labels[type]()}>
      <Tag
        alignSelf="flex-start"
        label={labels[type]()}
        leftComponent={
          type === "child" ? { type: "avatar", picture: section.target.image } : undefined
        }
      />
      <Stack.Row wrap gap={GAP}>
        {tools.map(tool => (
          <ToolSuggestion
            key={ToolSuggestion.makeKey(tool)}
            instance={tool}
            accent={ACCENTS[type]}
            width={TILE_WIDTH}
            onToolPress={shortcut => onSelect(section, shortcut)}
          />
        ))}
      </Stack.Row>
    </Stack>
  )
}

/** Offers the tools of each family member for a new entry. */
export const AddEventBottomSheet = ({ onClose }: { onClose: () => void }) => {
  const { bottom } = useSafeAreaInsets()
  const sections = useShortcutEvents()
  const select: SectionProps["onSelect"] = (section, shortcut) => {
    onClose()
    openShortcut(section, shortcut)
  }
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
