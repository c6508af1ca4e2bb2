/*
 * Lays out children in plain, animated or scrolling views from the same kind of layout props.
 * Stack and its animated form get their style from useBox; the two scrolling forms split their
 * props and divide the layout between the outer container and the content. Each one wraps its view
 * in an accent scope and puts the caller's style after its own, so the caller's wins. The variants
 * hang on Stack as properties.
 */
import { type Ref, useMemo } from "react"
import {
  Animated,
  FlatList,
  type FlatListProps,
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  View,
  type ViewProps,
  type ViewStyle,
} from "react-native"
import { type BoxProps, useBox } from "./box"
import { WithAccentScope } from "./colors"
import {
  parseScrollStyles,
  type ScrollLayoutProps,
  splitScrollStylesProps,
  useShallowStable,
} from "./layoutProps"
import type { AccentName } from "./tokens"

export type StackProps = ViewProps & BoxProps & { ref?: Ref<View> }
type AnimatedStackProps = Animated.AnimatedProps<ViewProps> & BoxProps & { ref?: Ref<View> }

export const Stack = ({ style, ...props }: StackProps) => {
  const { boxStyle, viewProps, accentScope } = useBox(props)
  return (
    <WithAccentScope accentScope={accentScope}>
      <View {...viewProps} style={[boxStyle, style]} />
    </WithAccentScope>
  )
}

/**
 * The same path as Stack, but through Animated.View, so style and props may hold animated values.
 */
const AnimatedStack = ({ style, ...props }: AnimatedStackProps) => {
  const { boxStyle, viewProps, accentScope } = useBox(props)
  return (
    <WithAccentScope accentScope={accentScope}>
      <Animated.View {...viewProps} style={[boxStyle, style]} />
    </WithAccentScope>
  )
}

/**
 * Layout props replace list props of the same name. The accent scope is a prop of its own here, as
 * these forms don't go through useBox.
 */
type ScrollStackProps<ListProps> = Omit<ListProps, keyof ScrollLayoutProps> &
  ScrollLayoutProps & {
    accentScope?: AccentName
    style?: StyleProp<ViewStyle>
    contentContainerStyle?: StyleProp<ViewStyle>
  }

const StackScroll = ({
  style,
  contentContainerStyle,
  accentScope,
  ...props
}: ScrollStackProps<ScrollViewProps> & { ref?: Ref<ScrollView> }) => {
  const [layoutProps, scrollProps] = splitScrollStylesProps(props)
  // One set of props feeds two styles: the container styles go to the scroll view itself, the
  // content styles to the view inside that holds the children.
  const { containerStyles, contentStyles } = parseScrollStyles(layoutProps)
  return (
    <WithAccentScope accentScope={accentScope}>
      <ScrollView
        {...scrollProps}
        style={[containerStyles, style]}
        contentContainerStyle={[contentStyles, contentContainerStyle]}
      />
    </WithAccentScope>
  )
}

/**
 * The comma in <Item,> makes the parser read a type parameter and not a JSX tag.
 */
const StackVirtualizedScroll = <Item,>({
  style,
  contentContainerStyle,
  accentScope,
  ...props
}: ScrollStackProps<FlatListProps<Item>> & { ref?: Ref<FlatList<Item>> }) => {
  const [layoutProps, listProps] = splitScrollStylesProps(props)
  // The memo below compares by identity, so it depends on this object and not on the one split off
  // in the current render.
  const stableLayout = useShallowStable(layoutProps)
  // Keeps both style arrays the same between renders while their inputs are. A style written
  // inline by the caller is a new object each time and makes them anew.
  const styles = useMemo(() => {
    const { containerStyles, contentStyles } = parseScrollStyles(stableLayout)
    return {
      list: [containerStyles, style],
      content: [contentStyles, contentContainerStyle],
    }
  }, [stableLayout, style, contentContainerStyle])
  return (
    <WithAccentScope accentScope={accentScope}>
      <FlatList {...listProps} style={styles.list} contentContainerStyle={styles.content} />
    </WithAccentScope>
  )
}

Stack.displayName = "Stack"
StackScroll.displayName = "Stack.Scroll"
StackVirtualizedScroll.displayName = "Stack.VirtualizedScroll"

// The direction stands after the props, so a caller can't turn a row into a column; position in
// Stack.Absolute is fixed in the same way.
Stack.Row = (props: StackProps) => <Stack {...props} direction="row" />
Stack.Absolute = (props: StackProps) => <Stack {...props} position="absolute" />
Stack.Scroll = StackScroll
Stack.VirtualizedScroll = StackVirtualizedScroll
Stack.Animated = AnimatedStack
