import { StyleSheet, View } from "react-native"

import { BackButton } from "@/design/bars/BackButton"
import { getSize } from "@/design/IconButton"
import { Stack, type StackProps } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"

/** The frame of every chat's header: the way back, and beside it whom one talks to. */
export const ChatHeader = ({ style, children, ...props }: StackProps) => (
  <Stack.Row
    align="center"
    gap={8}
    padding={16}
    paddingLeft={10}
    color="primary"
    {...props}
    style={[styles.header, style]}
  >
    <BackButton />
    {children}
    <View style={styles.line} />
  </Stack.Row>
)

interface CommunityChatHeaderProps extends Pick<StackProps, "style"> {
  title?: string
}

export const CommunityChatHeader = ({ title, style }: CommunityChatHeaderProps) => (
  <ChatHeader style={style}>
    <Text font="h3" align="center" role="heading" grow>
      {title}
    </Text>
    {/* As wide as the way back, so that the title stands in the middle. */}
    <View style={{ width: getSize("md") }} />
  </ChatHeader>
)

const styles = StyleSheet.create({
  header: { zIndex: 1 },
  line: {
    position: "absolute",
    left: 0,
    right: 0,
    bottom: -1,
    height: 1,
    backgroundColor: colorTokens.surface.subtle,
  },
})
