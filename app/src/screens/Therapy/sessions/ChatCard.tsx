/*
 * Draws a pressable card with a large picture on the left and a title with details beside it.
 */
import { StyleSheet, View } from "react-native"

import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

interface ChatCardProps {
  title: string
  details: string
  onPress: () => void
}

/** Leads to the programme's community. */
export const ChatCard = ({ title, details, onPress }: ChatCardProps) => (
  <Card color="accentPrimaryHeavyContrast" minHeight={132} alignSelf="stretch" onPress={onPress}>
    <View style={styles.picture}>
      <Icon name="custom:woman_group" size={144} color="background" />
    </View>
    <Stack grow justify="center" gap={4} paddingVertical={16} paddingRight={16} paddingLeft={120}>
      <Text font="h4" color="primaryInverse">
        {title}
      </Text>
      <Text color="primaryInverse">{details}</Text>
    </Stack>
  </Card>
)

/**
 * The picture is 144 wide and begins at -24, so it ends at 120, where the text's left padding ends
 * too. At the minimum height of 132 it reaches 6 beyond the top and the bottom.
 */
const styles = StyleSheet.create({ picture: { position: "absolute", left: -24, top: -6 } })
