/*
 * Lays out a pressable card with a title, a description and a chevron over two large faint stars.
 * The title goes through `TextColor`, so its markers can colour parts of it, while the description
 * is shown as it is.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native"
import { Card } from "../Card"
import { Icon } from "../Icon/Icon"
import { Stack } from "../Stack"
import { Text } from "../Text"
import { TextColor } from "../TextColor"

type PremiumBannerProps = {
  /** Can hold colour markers. */
  title: string
  description: string
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

/**
 * Shared by both stars, which differ only in size and place. They come before the row in the card,
 * so the text is drawn over them.
 */
const decoration = { name: "brightness_empty_fill", color: "primaryInverse", opacity: 0.1 } as const

export const PremiumBanner = ({ title, description, onPress, style }: PremiumBannerProps) => (
  <Card color="accentPrimaryHeavyContrast" onPress={onPress} style={style}>
    <Icon {...decoration} size={120} style={styles.upperStar} />
    <Icon {...decoration} size={100} style={styles.lowerStar} />
    <Stack.Row padding={16} gap={24} align="center">
      <Stack grow gap={8}>
        <TextColor font="h2" color="primaryInverse">
          {title}
        </TextColor>
        <Text font="bodySm" color="secondaryInverse">
          {description}
        </Text>
      </Stack>
      <Icon name="chevron_right" color="primaryInverse" />
    </Stack.Row>
  </Card>
)

/**
 * Negative offsets push the stars past the card's edges.
 */
const styles = StyleSheet.create({
  upperStar: { position: "absolute", top: -65, right: -40, transform: [{ rotate: "10deg" }] },
  lowerStar: { position: "absolute", bottom: -60, right: 50, transform: [{ rotate: "70deg" }] },
})
