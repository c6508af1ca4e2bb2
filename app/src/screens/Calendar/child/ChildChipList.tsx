/*
 * Shows the family's children as chips with their pictures and reports the child whose chip is
 * chosen. Each chip item carries its whole child, so the selection needs no lookup by id.
 */
import { Avatar } from "@/design/Avatar"
import { type ChipItem, ChipList, type ChipListProps } from "@/design/ChipList"
import type { Kid } from "@/domain/user"
import { useSelectCurrentChildren } from "@/store/slices/user"

interface ChildChipListProps
  extends Pick<ChipListProps<ChipItem>, "variant" | "style" | "contentContainerStyle"> {
  selectedChild?: Kid
  onSelectChild: (child: Kid) => void
  /** Also shows a chip for an only child. */
  keepOnSingleChild?: boolean
}

/** Chooses one of the family's children. */
export const ChildChipList = ({
  selectedChild,
  onSelectChild,
  keepOnSingleChild,
  ...list
}: ChildChipListProps) => {
  const children = useSelectCurrentChildren()
  // Nothing is drawn without a selected child or without children, and by default an only child
  // gets no chip as there is nothing to choose.
  if (!selectedChild || !children.length) return null
  if (children.length === 1 && !keepOnSingleChild) return null
  return (
    <ChipList
      {...list}
      data={children.map(child => ({
        id: child.id,
        label: child.firstName,
        leftComponent: <Avatar size="xs" picture={child.image} fallback="placeholder" />,
        child,
      }))}
      selectedItemId={selectedChild.id}
      onSelectedChange={({ child }) => onSelectChild(child)}
    />
  )
}
