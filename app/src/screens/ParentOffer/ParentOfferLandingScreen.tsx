/*
 * Presents the offer for the time after the birth as one scrolling page under a stretching cover
 * image. A single scroll position drives both the header and the sticky bar, so the two stay in
 * step. The family's access data decides which timeline step is current and whether the button for
 * adding a child is shown. The view is logged with the origin from the route's parameters.
 */
import { type PropsWithChildren, useEffect } from "react"
import { useTranslation } from "react-i18next"
import { Animated, StyleSheet, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { logParentOfferView } from "@/analytics/accountEvents"
import { Button } from "@/design/Button"
import { ElasticHeader } from "@/design/bars/ScrollingHeader/ElasticHeader"
import { StickyNavBarComponent } from "@/design/bars/ScrollingHeader/StickyNavBarComponent"
import { useScrollHandler } from "@/design/bars/ScrollingHeader/useScrollHandler"
import { Image } from "@/design/Image"
import { FixedActionSheet } from "@/design/overlays/FixedActionSheet"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { FutureChildProgressionSection } from "./FutureChildProgression"
import { ContinuingFeatures, NewFeatures } from "./offerFeatures"
import { ParentOfferTimeline } from "./ParentOfferTimeline"
import { Testimonials } from "./Testimonials"
import { useParentOfferAccess, useParentOfferStep } from "./useParentOffer"

/**
 * Taken from the parameter of the logging function, so a new origin is added there, and the
 * route's parameters in register.ts follow.
 */
export type LandingOrigin = Parameters<typeof logParentOfferView>[0]["origin"]

const COVER = require("@/resources/images/cover-qel-parents.webp")
/**
 * Sets the height of the header and, through BAR_RANGE, where the sticky bar reacts.
 */
const HEADER_HEIGHT = 360
/**
 * From 360 - 64 = 296 to 360 + 48 = 408, a range around the lower edge of the header. Being
 * derived, it moves along when the header's height changes.
 */
const BAR_RANGE: [number, number] = [HEADER_HEIGHT - 64, HEADER_HEIGHT + 48]

const Section = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <Stack gap={16}>
    <Text font="h2" role="heading">
      {title}
    </Text>
    {children}
  </Stack>
)

/**
 * Rendered only while the family has no child younger than three months. It uses full translation
 * keys, as the screen's key prefix doesn't reach into this component.
 */
const AddChildAction = () => {
  const { t } = useTranslation()
  // Tells the next screen where the user came from, by the route of this one.
  const addChild = () =>
    navigate(COMMON_SCREEN_STACK.ADD_KID_SCREEN, {
      originScreen: COMMON_SCREEN_STACK.PARENT_OFFER_LANDING,
    })
  return (
    <FixedActionSheet>
      <Button
        size="lg"
        alignSelf="stretch"
        label={t("PARENT_OFFER.LANDING.ACTIONS.CTA")}
        onPress={addChild}
      />
      <Text align="center">{t("PARENT_OFFER.LANDING.ACTIONS.INFO")}</Text>
    </FixedActionSheet>
  )
}

const ParentOfferLandingScreen = () => {
  // Keys in this component are relative to the prefix: "TITLE" stands for
  // PARENT_OFFER.LANDING.TITLE.
  const { t } = useTranslation("translation", { keyPrefix: "PARENT_OFFER.LANDING" })
  const { origin } = useScreenParams(COMMON_SCREEN_STACK.PARENT_OFFER_LANDING)
  const { bottom } = useSafeAreaInsets()
  // The handler goes to the scroll view, and the value it updates goes to the bar and the header.
  const { scrollHandler, scrollY } = useScrollHandler()
  // Decides two things that belong together. With a child, the content gets a bottom padding of 16
  // plus the safe area; without one, the fixed action sheet stands at the bottom instead.
  const { child } = useParentOfferAccess()
  const step = useParentOfferStep()

  // Runs after the first render and again only if the origin changes, so scrolling or new family
  // data doesn't log another view. The promise is not awaited, so rendering doesn't depend on it.
  useEffect(() => {
    if (origin) void logParentOfferView({ origin })
  }, [origin])

  return (
    <View style={styles.screen}>
      <StickyNavBarComponent
        title={t("TITLE")}
        icons={{
          left: {
            name: "arrow_back_ios_new",
            color: "primaryInverse",
            secondaryColor: "primary",
          },
        }}
        animatedScrollY={scrollY}
        outputRange={BAR_RANGE}
      />
      <Animated.ScrollView
        onScroll={scrollHandler}
        scrollEventThrottle={16}
        contentContainerStyle={child && { paddingBottom: 16 + bottom }}
      >
        <ElasticHeader
          height={HEADER_HEIGHT}
          scrollOffset={scrollY}
          backgroundComponent={
            <Image source={COVER} contentFit="cover" style={StyleSheet.absoluteFill} />
          }
          style={styles.header}
        >
          <Text font="h1" color="primaryInverse" align="center" role="heading">
            {t("TITLE")}
          </Text>
          <Text font="bodyLg" accent="mandarin" color="accentSecondary" align="center">
            {t("SUBTITLE")}
          </Text>
        </ElasticHeader>
        <Stack color="secondary" padding={16} gap={24}>
          <Section title={t("SECTIONS.DESCRIPTION.TITLE")}>
            <Text>{t("SECTIONS.DESCRIPTION.TEXT")}</Text>
          </Section>
          <Section title={t("SECTIONS.FEATURES.WHAT_CARRIES_ON.TITLE")}>
            <ContinuingFeatures />
          </Section>
          <Section title={t("SECTIONS.FEATURES.WHATS_NEW.TITLE")}>
            <NewFeatures />
          </Section>
          <FutureChildProgressionSection />
          <Section title={t("SECTIONS.TIMELINE.TITLE")}>
            <ParentOfferTimeline step={step} />
          </Section>
          <Section title={t("SECTIONS.TESTIMONIALS.TITLE")}>
            <Testimonials />
          </Section>
        </Stack>
      </Animated.ScrollView>
      {!child && <AddChildAction />}
    </View>
  )
}

/**
 * The screen registry imports this module on demand, so the screen has to be its default export.
 */
export default ParentOfferLandingScreen

/**
 * With flex-end the title and subtitle sit at the lower edge of the header, over the cover image.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: { justifyContent: "flex-end", gap: 16, paddingHorizontal: 16, paddingBottom: 32 },
})
