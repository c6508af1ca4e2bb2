/*
 * Draws a centred row of tabs that wraps when the width runs out, and reports a press by the tab's
 * index. It keeps no state: the owner passes the current index and has to change it in onTabPress
 * for another tab to become active.
 */
import { StyleSheet, View } from "react-native"

import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import { EasedView } from "@/platform/media/easedView"

interface TabProps {
  name: string
  active: boolean
  onPress: () => void
}

/**
 * The active tab is disabled, so pressing it again doesn't call onTabPress. The line is mounted in
 * every tab and only its opacity changes, so the layout stays put.
 */
const Tab = ({ name, active, onPress }: TabProps) => (
  <Pressable
    role="tab"
    aria-selected={active}
    feedback="opacity"
    disabled={active}
    onPress={onPress}
    align="center"
    justify="center"
    paddingHorizontal={12}
    minHeight={56}
  >
    <Text font="bodyMdBold" color={active ? "accentPrimary" : "primary"}>
      {name}
    </Text>
    <View style={styles.line}>
      <EasedView opacity={active ? 1 : 0}>
        <View style={styles.bar} />
      </EasedView>
    </View>
  </Pressable>
)

interface TabBarProps {
  /**
   * The names double as React keys, so they must differ within one bar.
   */
  tabs: readonly { name: string }[]
  currentIndex: number
  onTabPress: (index: number) => void
}

export const TabBar = ({ tabs, currentIndex, onTabPress }: TabBarProps) => (
  <Stack.Row role="tablist" justify="center" style={{ flexWrap: "wrap" }}>
    {tabs.map(({ name }, index) => (
      <Tab
        key={name}
        name={name}
        active={index === currentIndex}
        onPress={() => onTabPress(index)}
      />
    ))}
  </Stack.Row>
)

const styles = StyleSheet.create({
  line: { position: "absolute", left: 4, right: 4, bottom: 0 },
  bar: { height: 3, borderRadius: 2, backgroundColor: colorTokens.accent.lilac.primary },
})
