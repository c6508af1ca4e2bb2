/*
 * Lays out the card of a recap: the children first, then the badge and the title over them. The
 * title takes the free height by `flex: 1`, so a drawing that is passed as children should be
 * positioned absolutely, or it takes room from the title.
 */
import type { ComponentProps } from "react"
import { StyleSheet, View } from "react-native"

import { PlaceholderLine } from "@/design/PlaceholderLine"
import { Text } from "@/design/Text"

import { Badge, type BadgeDescriptor } from "../Stories/strip/Badge"
import { OutlinedCard } from "../Stories/strip/OutlinedCard"

type CardProps = ComponentProps<typeof OutlinedCard>

/**
 * Shared with the placeholder, so both are equally high unless a caller passes a height: the props
 * are spread after it.
 */
const HEIGHT = 80

interface WrapCardProps extends CardProps {
  badge?: BadgeDescriptor
  title: string
}

/** The card of a recap; its children are the drawing behind the title. */
export const WrapCard = ({ badge, title, children, ...props }: WrapCardProps) => (
  <OutlinedCard height={HEIGHT} color="accentSecondary" {...props}>
    {children}
    {badge && <Badge badge={badge} position="absolute" top={4} right={4} />}
    <View style={styles.title}>
      <Text font="bodyLgBold" align="center" maxFontSizeMultiplier={1.5}>
        {title}
      </Text>
    </View>
  </OutlinedCard>
)

const WrapCardPlaceholder = (props: CardProps) => (
  <OutlinedCard height={HEIGHT} {...props}>
    <PlaceholderLine width="100%" height="100%" />
  </OutlinedCard>
)

WrapCard.Placeholder = WrapCardPlaceholder
WrapCard.height = HEIGHT

/**
 * Can stand below its use, as it is read when a card renders, after the module has run.
 */
const styles = StyleSheet.create({
  title: { flex: 1, alignItems: "center", justifyContent: "center", paddingHorizontal: 40 },
})
