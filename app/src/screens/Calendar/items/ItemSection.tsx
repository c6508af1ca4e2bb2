import type { ReactNode } from "react"
import { useTranslation } from "react-i18next"

import { Pictogram, type PictogramName } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import type { ItemGroup } from "@/domain/calendarItems"

import { type ItemKind, useItemLabel } from "./itemKinds"
import { OutlineSelector } from "./OutlineSelector"

interface ItemSectionProps {
  kind: ItemKind
  group: ItemGroup
  /** The items of the group that are shown. */
  items: readonly string[]
  isTicked: (item: string) => boolean
  /** Without it the items can't be changed. */
  onTick?: (item: string, isTicked: boolean) => void
  /** At the right of the title. */
  action?: ReactNode
  /** After the items. */
  children?: ReactNode
}

/** A group of things that can be ticked for a day. */
export const ItemSection = ({
  kind,
  group,
  items,
  isTicked,
  onTick,
  action,
  children,
}: ItemSectionProps) => {
  const { t } = useTranslation()
  const getLabel = useItemLabel(kind)
  return (
    <Stack gap={12} accentScope={kind.accent}>
      <Stack.Row gap={8} align="center">
        <Pictogram name={group.picto as PictogramName} size={20} />
        <Text font="h3" role="heading" grow>
          {t(`${kind.itemTexts}.SECTIONS.${group.name}`)}
        </Text>
        {action}
      </Stack.Row>
      {/* Rows are far enough apart to be pressed. */}
      <Stack.Row wrap style={{ columnGap: 8, rowGap: 16 }}>
        {items.map(item => (
          <OutlineSelector
            key={item}
            label={getLabel(item)}
            selected={isTicked(item)}
            onSelect={onTick && (value => onTick(item, value))}
          />
        ))}
        {children}
      </Stack.Row>
    </Stack>
  )
}

/** The items of a day, group by group. */
export const RecordedItems = ({ kind, items }: { kind: ItemKind; items: readonly string[] }) =>
  kind.groups.map(group => {
    const ofGroup = [...new Set(items)].filter(item => kind.getGroup(item) === group)
    return ofGroup.length ? (
      <ItemSection
        key={group.name}
        kind={kind}
        group={group}
        items={ofGroup}
        isTicked={() => true}
      />
    ) : null
  })
