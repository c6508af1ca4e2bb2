/*
 * Lays out buttons, icon buttons, loaders, navigation bars, chips and cards in the states worth
 * comparing: variant, size, loading, disabled, with an icon. Button variants are read from the map
 * exported with the button, so one added there appears here without a change. The press handlers
 * passed in do nothing. The one moving part is an icon button whose colour fraction swings for as
 * long as it is mounted.
 */
import { useEffect } from "react"
import { Animated } from "react-native"
import { Button, type ButtonVariant, variantMap } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { Chip } from "@/design/bars/ScrollableTabBar/Chip"
import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { IconButton } from "@/design/IconButton"
import { Loader } from "@/design/Loader"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { useAnimatedValue } from "@/platform/device/motion"
import { Section } from "../Section"

const noop = () => {}
/**
 * Object.keys returns plain strings, hence the cast. Buttons and icon buttons both follow the
 * order of the map.
 */
const VARIANTS = Object.keys(variantMap) as ButtonVariant[]

/**
 * Gives the row behind this variant's buttons a colour of its own. The map isn't consulted for
 * this, so another variant that needs such a ground must be added here.
 */
const isForDarkGround = (variant: ButtonVariant) => variant === "subtleInverse"

/**
 * A component of its own, so that the animated value and its effect live apart from the static
 * markup of Actions.
 */
const ChangingIcon = () => {
  const fraction = useAnimatedValue(0)
  useEffect(() => {
    // One round takes two seconds: up to 1 in the first, back to 0 in the second. As it ends where
    // it began, the loop repeats without a jump. Both steps must use the same driver, because a
    // value once handed to the native driver can't be animated from JavaScript afterwards.
    const change = Animated.loop(
      Animated.sequence([
        Animated.timing(fraction, { toValue: 1, duration: 1000, useNativeDriver: false }),
        Animated.timing(fraction, { toValue: 0, duration: 1000, useNativeDriver: false }),
      ]),
    )
    change.start()
    // The loop has no end of its own, so without this it would keep running after the section is
    // left.
    return () => change.stop()
  }, [fraction])
  return (
    <IconButton
      name="bookmark_fill"
      aria-label="Bookmark"
      variant="secondary"
      secondaryColor="accentPrimary"
      colorInterpolationFraction={fraction}
      onPress={noop}
    />
  )
}

/**
 * Returns a fragment and not a view, so the sections become direct children of the gallery's
 * scroll container and its gap of 32 separates them. The long German labels show how a button and
 * a title cope with text that may not fit on one line. The lists of sizes and chip variants are
 * marked as const to keep their literal types, which the props need; a plain array would widen
 * them to string.
 */
export const Actions = () => (
  <>
    <Section title="Buttons">
      {VARIANTS.map(variant => (
        <Stack.Row
          key={variant}
          gap={8}
          padding={8}
          radius="md"
          color={isForDarkGround(variant) ? "primaryInverse" : undefined}
        >
          <Button label={variant} variant={variant} onPress={noop} />
          <Button label="Loading" variant={variant} onPress={noop} isLoading />
          <Button label="Disabled" variant={variant} onPress={noop} disabled />
        </Stack.Row>
      ))}
      <Button label="Large" size="lg" onPress={noop} />
      <Button
        label="Weiter mit der Terminvereinbarung für die nächste Vorsorgeuntersuchung"
        size="lg"
        variant="accent"
        onPress={noop}
      />
      <Stack.Row gap={8}>
        <Button label="Add" leftIcon={{ name: "add" }} onPress={noop} />
        <Button label="More" rightIcon={{ name: "chevron_right" }} variant="ghost" onPress={noop} />
        <Button
          label="Delete"
          color="danger"
          leftIcon={{ name: "delete" }}
          variant="subtle"
          onPress={noop}
        />
      </Stack.Row>
    </Section>
    <Section title="Icon buttons">
      <Stack.Row gap={12} align="center" wrap>
        {VARIANTS.map(variant => (
          <IconButton key={variant} name="add" aria-label="Add" variant={variant} onPress={noop} />
        ))}
        <IconButton name="add" aria-label="Add" onPress={noop} isLoading />
        <IconButton name="add" aria-label="Add" onPress={noop} disabled />
        <ChangingIcon />
      </Stack.Row>
      <Stack.Row gap={12} align="center">
        {(["xs", "sm", "md", "lm", "lg"] as const).map(size => (
          <IconButton
            key={size}
            name="play_arrow_fill"
            aria-label="Play"
            size={size}
            onPress={noop}
          />
        ))}
      </Stack.Row>
    </Section>
    <Section title="Loaders">
      <Stack.Row gap={16} align="center">
        <Loader size="xs" />
        <Loader />
        <Loader size="lg" color="accentPrimary" />
      </Stack.Row>
    </Section>
    <Section title="Navigation bars">
      <NavBar title="Growth" />
      <NavBar
        title="Meine Vorsorgeuntersuchungen"
        withCloseButton
        RightComponent={
          <IconButton name="share" aria-label="Share" variant="secondary" onPress={noop} />
        }
      />
      <NavBar title="Without button" noIcon />
    </Section>
    <Section title="Chips">
      {(["primary", "secondary", "danger"] as const).map(variant => (
        <Stack.Row
          key={variant}
          gap={8}
          padding={8}
          radius="md"
          color={variant === "secondary" ? "accentPrimary" : undefined}
        >
          <Chip label="Selected" variant={variant} isSelected onPress={noop} />
          <Chip label="Not selected" variant={variant} onPress={noop} />
          <Chip
            label="Icon"
            variant={variant}
            onPress={noop}
            disabled
            leftComponent={<Icon name="star_fill" size={16} />}
          />
        </Stack.Row>
      ))}
    </Section>
    <Section title="Cards">
      <Card padding={16}>
        <Text>A plain card</Text>
      </Card>
      <Card padding={16} color="accentPrimary" accentScope="sea" onPress={noop}>
        <Text color="primaryInverse">A card to press</Text>
      </Card>
    </Section>
  </>
)
