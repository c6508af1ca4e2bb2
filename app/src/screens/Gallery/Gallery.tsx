/*
 * Shows one section of the gallery at a time, below a row of chips. A single table drives both:
 * its keys label the chips and serve as the chosen state, and its values are the components to
 * render, so adding a section takes one entry. Pressing a chip unmounts the former section, which
 * loses its state. The space below the chips stays empty until the new section's module has
 * loaded.
 */
import { type ComponentType, lazy, Suspense, useState } from "react"
import { SafeAreaView } from "react-native-safe-area-context"

import { Chip } from "@/design/bars/ScrollableTabBar/Chip"
import { Stack } from "@/design/Stack"

/**
 * React.lazy expects a module with a default export, but the sections are exported by name, so
 * each loader wraps its component in an object with a default key. The calls belong at module
 * level: made while rendering, they would create a new component type each time, and the section
 * would be mounted afresh. The order of the keys is the order of the chips.
 */
const SECTIONS: Record<string, ComponentType> = {
  Actions: lazy(async () => ({ default: (await import("./sections/Actions")).Actions })),
  Inputs: lazy(async () => ({ default: (await import("./sections/Inputs")).Inputs })),
  Pictures: lazy(async () => ({ default: (await import("./sections/Pictures")).Pictures })),
  Reading: lazy(async () => ({ default: (await import("./sections/Reading")).Reading })),
  Content: lazy(async () => ({ default: (await import("./sections/Content")).Content })),
  ContentBlocks: lazy(async () => ({
    default: (await import("./sections/ContentBlocks")).ContentBlocks,
  })),
  Conversation: lazy(async () => ({
    default: (await import("./sections/Conversation")).Conversation,
  })),
  Headers: lazy(async () => ({ default: (await import("./sections/Headers")).Headers })),
  Overlays: lazy(async () => ({ default: (await import("./sections/Overlays")).Overlays })),
  Drawings: lazy(async () => ({ default: (await import("./sections/Drawings")).Drawings })),
  Colors: lazy(async () => ({ default: (await import("./sections/Colors")).Colors })),
  Pager: lazy(async () => ({ default: (await import("./sections/Pager")).Pager })),
  Trackers: lazy(async () => ({ default: (await import("./sections/Trackers")).Trackers })),
  WeekCalendar: lazy(async () => ({
    default: (await import("./sections/WeekCalendar")).WeekCalendar,
  })),
  MonthCalendar: lazy(async () => ({
    default: (await import("./sections/MonthCalendar")).MonthCalendar,
  })),
  Calendars: lazy(async () => ({ default: (await import("./sections/Calendars")).Calendars })),
  Charts: lazy(async () => ({ default: (await import("./sections/Charts")).Charts })),
  BigChart: lazy(async () => ({ default: (await import("./sections/BigChart")).BigChart })),
  Stories: lazy(async () => ({ default: (await import("./sections/Stories")).Stories })),
  Splash: lazy(async () => ({ default: (await import("./sections/Splash")).Splash })),
  Crash: lazy(async () => ({ default: (await import("./sections/Crash")).Crash })),
}

/** Every component of the design system in its states: for development and tests. */
const Gallery = () => {
  // Has to be a key of the table. The compiler accepts any string here, so a section that is
  // renamed must be renamed in this line too.
  const [chosen, setChosen] = useState("Actions")
  // The capital letter matters: JSX reads a lower-case tag as the name of a built-in element, not
  // as a variable.
  const Chosen = SECTIONS[chosen]
  return (
    <Stack grow color="secondary">
      <SafeAreaView style={{ flex: 1 }}>
        <Stack.Row gap={8} padding={16} wrap>
          {Object.keys(SECTIONS).map(name => (
            <Chip
              key={name}
              label={name}
              isSelected={name === chosen}
              onPress={() => setChosen(name)}
            />
          ))}
        </Stack.Row>
        <Stack.Scroll grow padding={16} gap={32}>
          <Suspense fallback={null}>
            <Chosen />
          </Suspense>
        </Stack.Scroll>
      </SafeAreaView>
    </Stack>
  )
}

export default Gallery
