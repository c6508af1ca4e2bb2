/*
 * Lets the user tick urine, stool or both, and turns the ticks into the single content value that
 * an entry stores. useDiaperContent holds the ticks; the form keeps its content for saving and
 * passes picked and toggle on to DiaperContentPickers.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import type { DiaperContent } from "@/api/diapers"
import { Pictogram } from "@/design/Pictogram/Pictogram"
import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { DIAPER_CONTENTS } from "./diaperContents"

/**
 * Also the order in which the two are shown.
 */
const SINGLE_CONTENTS = ["urine", "stool"] as const
type SingleContent = (typeof SINGLE_CONTENTS)[number]

/** The content of a diaper that is being entered; undefined at first. */
export const useDiaperContent = (initial?: DiaperContent) => {
  // "both" starts with the two ticked, a single content with that one, and undefined with none.
  // Read on the first render only: a later change of initial does not alter the ticks.
  const [picked, setPicked] = useState<readonly SingleContent[]>(
    SINGLE_CONTENTS.filter(content => initial === "both" || initial === content),
  )
  // No ticks give undefined, ["stool"] gives "stool", and two give "both" in whichever order they
  // were ticked. The const assertion keeps "both" from widening to string.
  return {
    picked,
    content: picked.length > 1 ? "both" : picked.at(0),
    // Adds a content only if it is not there yet, so two entries always mean two different
    // contents, on which "both" relies. Working from the previous state lets two quick taps both
    // count.
    toggle: (content: SingleContent) =>
      setPicked(previous =>
        previous.includes(content)
          ? previous.filter(other => other !== content)
          : [...previous, content],
      ),
  } as const
}

interface DiaperContentPickerProps {
  type: SingleContent
  isSelected: boolean
  onPress: () => void
}

/**
 * A checkbox and not a radio button, since ticking one leaves the other as it is and both can be
 * cleared.
 */
const DiaperContentPicker = ({ type, isSelected, onPress }: DiaperContentPickerProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.DIAPER.LEGEND" })
  const { picture, text } = DIAPER_CONTENTS[type]
  return (
    <Pressable
      role="checkbox"
      aria-checked={isSelected}
      onPress={onPress}
      grow
      align="center"
      gap={8}
      padding={16}
      radius="md"
      accentScope="mandarin"
      color={isSelected ? "accentTertiary" : "primary"}
      borderWidth={2}
      borderColor={isSelected ? "accentPrimary" : "transparent"}
    >
      <Pictogram name={picture} size={48} style={{ opacity: isSelected ? 1 : 0.4 }} />
      <Text font="bodyMdBold">{t(text)}</Text>
    </Pressable>
  )
}

/**
 * Taken from the hook's result, so that the props follow when it changes.
 */
type DiaperContentPickersProps = Pick<ReturnType<typeof useDiaperContent>, "picked" | "toggle">

/** Urine and stool, of which a diaper can hold both. */
export const DiaperContentPickers = ({ picked, toggle }: DiaperContentPickersProps) => (
  <Stack.Row gap={16}>
    {SINGLE_CONTENTS.map(type => (
      <DiaperContentPicker
        key={type}
        type={type}
        isSelected={picked.includes(type)}
        onPress={() => toggle(type)}
      />
    ))}
  </Stack.Row>
)
