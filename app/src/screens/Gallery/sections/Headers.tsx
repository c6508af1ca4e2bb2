/*
 * Shows a page whose header reacts to scrolling, and the modal for a refused photo permission. In
 * the page, one scroll handler feeds an animated offset that both the navigation bar and the
 * header read, so they move together. The modal is driven by a boolean that a button sets.
 */
import { useState } from "react"
import { Animated } from "react-native"
import { Button } from "@/design/Button"
import { StickyNavBarComponent } from "@/design/bars/ScrollingHeader/StickyNavBarComponent"
import { TherapyHeaderHeadingVariant } from "@/design/bars/ScrollingHeader/TherapyHeaderUI"
import { useScrollHandler } from "@/design/bars/ScrollingHeader/useScrollHandler"
import { PermissionModal } from "@/design/overlays/PermissionModal"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import { Section } from "../Section"

/**
 * As tall as the screen is wide. The bar's output range is set around it: at a width of 390 it
 * runs from 326 to 438.
 */
const HEADER_HEIGHT = DEVICE_CONSTANTS.SCREEN_WIDTH
/**
 * Enough text to make the content taller than the 560 high frame, so that there is something to
 * scroll.
 */
const PARAGRAPHS = Array.from({ length: 12 }, (_, place) => `Paragraph ${place + 1}`)

/**
 * The bar is a sibling of the scroll view, not a child, so it does not scroll away with the
 * content. Both must receive the scrollY that belongs to this scrollHandler; a value from another
 * call would not follow this page.
 */
const ScrollingPage = () => {
  const { scrollHandler, scrollY } = useScrollHandler()
  return (
    <Stack height={560} bleed={16} overflow="hidden">
      <StickyNavBarComponent
        title="Better nights"
        animatedScrollY={scrollY}
        outputRange={[HEADER_HEIGHT - 64, HEADER_HEIGHT + 48]}
        icons={{
          left: {
            name: "arrow_back_ios_new",
            color: "primaryInverse",
            secondaryColor: "primary",
            accessibilityLabel: "Back",
          },
        }}
      />
      <Animated.ScrollView testID="page" onScroll={scrollHandler} scrollEventThrottle={16}>
        <TherapyHeaderHeadingVariant
          title="Better nights"
          heading="Four weeks to calm evenings"
          // There is none: this is how the header looks until its video has loaded.
          videoUri="/files/gallery.mp4"
          animatedScrollOffset={scrollY}
          contentContainerStyle={{ padding: 24 }}
        />
        <Stack padding={16} gap={40} color="secondary">
          {PARAGRAPHS.map(paragraph => (
            <Text key={paragraph}>{paragraph}</Text>
          ))}
        </Stack>
      </Animated.ScrollView>
    </Stack>
  )
}

export const Headers = () => {
  // The modal gets the setter as well as the value, so it can change its own visibility.
  const [isPermissionShown, setIsPermissionShown] = useState(false)
  return (
    <>
      <Section title="Scrolling header">
        <ScrollingPage />
      </Section>
      <Section title="Refused permission">
        <Button label="Ask for photos" onPress={() => setIsPermissionShown(true)} />
        <PermissionModal
          isPhotoPermissionVisible={isPermissionShown}
          setIsPhotoPermissionVisible={setIsPermissionShown}
        />
      </Section>
    </>
  )
}
