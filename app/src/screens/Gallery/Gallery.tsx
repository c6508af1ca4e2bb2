import { type ComponentType, useState } from "react"
import { SafeAreaView } from "react-native-safe-area-context"
import { Chip } from "@/design/ScrollableTabBar/Chip"
import { Stack } from "@/design/Stack"
import { Actions } from "./sections/Actions"
import { Colors } from "./sections/Colors"
import { Drawings } from "./sections/Drawings"
import { Headers } from "./sections/Headers"
import { Inputs } from "./sections/Inputs"
import { Overlays } from "./sections/Overlays"
import { Pager } from "./sections/Pager"
import { Pictures } from "./sections/Pictures"
import { Reading } from "./sections/Reading"
import { Trackers } from "./sections/Trackers"

const SECTIONS: Record<string, ComponentType> = {
  Actions,
  Inputs,
  Pictures,
  Reading,
  Headers,
  Overlays,
  Drawings,
  Colors,
  Pager,
  Trackers,
}

/** Every component of the design system in its states: for development and tests. */
const Gallery = () => {
  const [chosen, setChosen] = useState("Actions")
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
          <Chosen />
        </Stack.Scroll>
      </SafeAreaView>
    </Stack>
  )
}

export default Gallery
