import type { PropsWithChildren, ReactNode } from "react"
import { StyleSheet } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"

import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { titleFont } from "@/design/titleFont"
import { DEVICE_CONSTANTS } from "@/design/tokens"

type HighFivePageProps = PropsWithChildren<{
  title: string
  /** At the top, on pages that can be left. */
  header?: ReactNode
  /** The buttons at the bottom. */
  actions: ReactNode
}>

/** The layout of all steps of sharing an account. */
export const HighFivePage = ({ title, header, actions, children }: HighFivePageProps) => (
  <SafeAreaView style={styles.page}>
    {header}
    <ScrollingText>
      <Icon
        name="custom:high_five"
        color="accentPrimary"
        size={DEVICE_CONSTANTS.WINDOW_WIDTH / 2}
      />
      <Text font={titleFont(title)} align="center" role="heading" style={styles.title}>
        {title}
      </Text>
      {children}
    </ScrollingText>
    <Stack gap={8}>{actions}</Stack>
  </SafeAreaView>
)

const ScrollingText = ({ children }: PropsWithChildren) => (
  <Stack.Scroll grow align="center" justify="center" gap={24} contentContainerStyle={styles.text}>
    {children}
  </Stack.Scroll>
)

const styles = StyleSheet.create({
  page: { flex: 1, padding: 24, gap: 16 },
  text: { flexGrow: 1 },
  // As wide as the page, within which an e-mail address then breaks.
  title: { alignSelf: "stretch" },
})
