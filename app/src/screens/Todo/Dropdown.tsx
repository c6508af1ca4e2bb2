/*
 * Picks one of several numbered options. The selection belongs to the parent: a choice closes the
 * menu and reports its value, and the label changes once the parent passes the new `selected`.
 * Only the open state is kept here.
 */
import { useState } from "react"

import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

interface Option {
  /**
   * Used to find the selected option and as the React key, so it has to be unique among the
   * options.
   */
  value: number
  label: string
}

interface DropdownProps {
  label: string
  options: readonly Option[]
  selected?: number
  onChange: (value: number) => void
}

/** Shows the selected option. A press shows the others. */
export const Dropdown = ({ label, options, selected, onChange }: DropdownProps) => {
  const [isOpen, setIsOpen] = useState(false)
  // Stays undefined if nothing is selected or no option matches. The label is then "--" and
  // `others` holds all the options.
  const chosen = options.find(({ value }) => value === selected)
  const others = options.filter(option => option !== chosen)
  // With fewer than two options the field has no arrow, no press handler and no expanded state.
  const canOpen = options.length > 1
  return (
    <Card radius="md">
      <Pressable
        aria-label={`${label}, ${chosen?.label ?? "--"}`}
        aria-expanded={canOpen ? isOpen : undefined}
        direction="row"
        align="center"
        gap={8}
        minHeight={48}
        paddingHorizontal={16}
        onPress={canOpen ? () => setIsOpen(!isOpen) : undefined}
      >
        <Text grow numberOfLines={1}>
          {chosen?.label ?? "--"}
        </Text>
        {canOpen && <Icon name={isOpen ? "keyboard_arrow_up" : "keyboard_arrow_down"} />}
      </Pressable>
      {isOpen && (
        <Stack borderTopWidth={1} borderColor="background">
          {others.map(option => (
            <Pressable
              key={option.value}
              minHeight={48}
              justify="center"
              paddingHorizontal={16}
              onPress={() => {
                setIsOpen(false)
                onChange(option.value)
              }}
            >
              <Text numberOfLines={1}>{option.label}</Text>
            </Pressable>
          ))}
        </Stack>
      )}
    </Card>
  )
}
