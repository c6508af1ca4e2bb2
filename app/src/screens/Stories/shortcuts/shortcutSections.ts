import { logSelectShortcut } from "@/analytics/contentEvents"
import { type EmptyRecord, isPregnancy, type Kid, type Pregnancy } from "@/domain/user"
import { type Destination, toRoute } from "@/navigation/destinations"
import { navigate } from "@/navigation/navigate"
import {
  getShortcuts,
  type Shortcut,
  type ShortcutOwners,
  type Tool,
} from "@/navigation/toolRegistry"

/** What can be tracked, as one tile. */
export interface OfferedShortcut {
  id: string
  tool: Tool
  shortcut: Pick<Shortcut<never>, "subType" | "pictogram" | "name">
  form: Destination
}

/** What can be tracked for one member of the family. */
export interface ShortcutSection {
  renderId: string
  type: keyof ShortcutOwners
  child?: Kid
  shortcuts: OfferedShortcut[]
}

const offer = <Type extends keyof ShortcutOwners>(
  type: Type,
  owner: ShortcutOwners[Type],
): OfferedShortcut[] =>
  getShortcuts(type, owner).map(({ tool, shortcut }) => ({
    id: `${tool.id}-${shortcut.subType ?? "default"}`,
    tool,
    shortcut,
    form: shortcut.getForm(owner),
  }))

interface Family {
  isMale: boolean
  hasCyclePreferences: boolean
  pregnancy: Pregnancy | EmptyRecord
  children: readonly Kid[]
}

export const getShortcutSections = ({
  isMale,
  hasCyclePreferences,
  pregnancy,
  children,
}: Family): ShortcutSection[] => {
  const sections: ShortcutSection[] = []
  if (isPregnancy(pregnancy))
    sections.push({
      type: "pregnancy",
      renderId: "pregnancy",
      shortcuts: offer("pregnancy", pregnancy),
    })
  else if (!isMale)
    sections.push({
      type: "cycle",
      renderId: "fertility",
      shortcuts: offer("cycle", { isSetUp: hasCyclePreferences }),
    })
  for (const child of children)
    sections.push({
      type: "child",
      renderId: `child-${child.id}`,
      child,
      shortcuts: offer("child", child),
    })
  return sections
}

/** Opens the form in which a shortcut's event is entered. */
export const openShortcut = ({ tool, shortcut, form }: OfferedShortcut) => {
  void logSelectShortcut({ type: tool.id, subType: shortcut.subType })
  navigate(...toRoute(form))
}
