/*
 * Shows a signed-out user a row of introduction pages, with buttons below to sign up or log in.
 * The scroll position is the source of truth for the current page: the timer and the button merely
 * scroll, and onScroll then updates the page, the dots and the button's label. Loading is staged,
 * too: the first picture comes first, and once a picture has loaded the others and the code of the
 * sign-up sheet follow.
 */
import { lazy, Suspense, useCallback, useEffect, useMemo, useRef, useState } from "react"
import { useTranslation } from "react-i18next"
import {
  type NativeScrollEvent,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { getChatOpeningHours, useChatType } from "@/api/chatAvailability"
import { Button } from "@/design/Button"
import { Image } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { borderRadius, colorTokens } from "@/design/tokens"
import { loadPatiently } from "@/navigation/loadPatiently"
import { navigate } from "@/navigation/navigate"
import { ANONYMOUS_STACK } from "@/navigation/routes"
import { useLocale } from "@/store/localeHooks"
import { remoteConfig } from "@/store/slices/remoteConfig"
import { getSwiperData } from "./swiperPages"

// Loaded separately, so that the first screen appears sooner.
const loadSheet = async () => ({
  default: (await import("./AuthProviderModal")).AuthProviderModal,
})
/**
 * Fetches the sheet's code when first rendered. If the preload in HomeSwiper has already brought
 * the module in, import() gives that same module.
 */
const AuthProviderModal = lazy(() => loadPatiently(loadSheet))

/**
 * Milliseconds between automatic turns.
 */
const PAGE_TIME = 3000

const goToLogin = () => navigate(ANONYMOUS_STACK.LOGIN)

/**
 * The list is rebuilt only when one of its three inputs changes, so ordinary renders, such as
 * those while scrolling, reuse it.
 */
const usePages = () => {
  const { locale } = useLocale()
  const { chatTarget } = useChatType()
  const { isDifferentFromParis } = getChatOpeningHours()
  return useMemo(
    () => getSwiperData(chatTarget, isDifferentFromParis, locale),
    [chatTarget, isDifferentFromParis, locale],
  )
}

/** The current page. Pages turn automatically, unless the user is guided through them. */
const usePaging = (count: number, isLed: boolean) => {
  const list = useRef<ScrollView>(null)
  const { width } = useWindowDimensions()
  const [current, setCurrent] = useState(0)
  const turnTo = useCallback(
    (page: number) => list.current?.scrollTo({ x: page * width, animated: true }),
    [width],
  )

  useEffect(() => {
    if (isLed) return
    // The timer restarts whenever the current page changes, so a page reached by a swipe also gets
    // its full time. The remainder wraps around: with 4 pages, page 3 is followed by (3 + 1) % 4 =
    // 0.
    const timer = setInterval(() => turnTo((current + 1) % count), PAGE_TIME)
    return () => clearInterval(timer)
  }, [current, count, isLed, turnTo])

  // The nearest page counts, so it changes halfway through a swipe: at a width of 400, an offset
  // of 190 is page 0 and 210 is page 1. Pulling past the left edge gives a negative offset, which
  // is held at 0.
  const onScroll = ({ nativeEvent }: { nativeEvent: NativeScrollEvent }) =>
    setCurrent(Math.max(0, Math.round(nativeEvent.contentOffset.x / width)))
  return { list, width, current, turnTo, onScroll }
}

interface HomeSwiperItemProps {
  title: string
  message: string
  image?: number
  width: number
  onPictureShown?: () => void
}

/**
 * Each page is as wide as the window, which keeps the scroll view's paging in line with the
 * offsets that usePaging works out.
 */
const HomeSwiperItem = ({ title, message, image, width, onPictureShown }: HomeSwiperItemProps) => (
  <Stack width={width} align="center" gap={24} paddingTop={32}>
    <Stack gap={16} paddingHorizontal={24}>
      <Text font="h1" align="center" role="heading">
        {title}
      </Text>
      <Text align="center">{message}</Text>
    </Stack>
    <Image
      source={image}
      contentFit="cover"
      style={[styles.picture, { width }]}
      onLoad={onPictureShown}
    />
  </Stack>
)

/**
 * Hidden from screen readers, as the dots are purely visual.
 */
const Dots = ({ count, current }: { count: number; current: number }) => (
  <Stack.Row justify="center" align="center" gap={4} marginVertical={24} aria-hidden>
    {Array.from({ length: count }, (_, page) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
      <View key={page} style={[styles.dot, page === current && styles.currentDot]} />
    ))}
  </Stack.Row>
)

export const HomeSwiper = () => {
  const { t } = useTranslation()
  const { top, bottom } = useSafeAreaInsets()
  const isLed = remoteConfig().getValue("forceHomeSwiper").asBoolean()
  const pages = usePages()
  const { list, width, current, turnTo, onScroll } = usePaging(pages.length, isLed)
  // While false, page 0 alone gets its image, so the other pictures don't compete with it for
  // loading.
  const [hasFirstPicture, setHasFirstPicture] = useState(false)
  // "unused" keeps the sheet out of the tree, so rendering doesn't load its code. "closed" differs
  // in that it stays mounted, which the provider modals need because they open after the sheet has
  // closed.
  const [sheet, setSheet] = useState<"unused" | "open" | "closed">("unused")
  useEffect(() => {
    // A failed preload is ignored, since opening the sheet loads it through loadPatiently anyway.
    if (hasFirstPicture) loadSheet().catch(() => {})
  }, [hasFirstPicture])
  // With 4 guided pages the button turns the page on 0 to 2 and opens the sheet on 3. Without
  // guidance it opens the sheet from any page.
  const goesOn = isLed && current < pages.length - 1

  return (
    <Stack grow paddingTop={top} testID="signedOutHome">
      <ScrollView
        ref={list}
        horizontal
        pagingEnabled
        scrollEnabled={!isLed}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        style={styles.pages}
      >
        {pages.map(({ titleKey, messageKey, image }, page) => (
          <HomeSwiperItem
            key={titleKey}
            title={t(titleKey)}
            message={t(messageKey)}
            width={width}
            image={page === 0 || hasFirstPicture ? image : undefined}
            onPictureShown={() => setHasFirstPicture(true)}
          />
        ))}
      </ScrollView>
      <Stack color="primary" paddingHorizontal={16} gap={8} paddingBottom={bottom}>
        <Dots count={pages.length} current={current} />
        <Button
          size="lg"
          alignSelf="stretch"
          label={t(`LOGGED_OUT_HOME.${goesOn ? "CONTINUE_BUTTON" : "START_BUTTON"}`)}
          testID="registerButton"
          onPress={() => (goesOn ? turnTo(current + 1) : setSheet("open"))}
        />
        <Stack.Row justify="center" align="center" marginBottom={24}>
          <Text color="secondary">{t("LOGGED_OUT_HOME.ALREADY_REGISTER_BUTTON")}</Text>
          <Button
            variant="ghost"
            hitSlop={16}
            label={t("LOGGED_OUT_HOME.LOGIN_BUTTON")}
            testID="loginButton"
            onPress={goToLogin}
          />
        </Stack.Row>
      </Stack>
      {sheet !== "unused" && (
        <Suspense fallback={null}>
          <AuthProviderModal isVisible={sheet === "open"} onClose={() => setSheet("closed")} />
        </Suspense>
      )}
    </Stack>
  )
}

const styles = StyleSheet.create({
  pages: { flex: 1 },
  picture: { aspectRatio: 43 / 74 },
  dot: {
    width: 7,
    height: 7,
    borderRadius: borderRadius.round,
    backgroundColor: colorTokens.content.subtle,
  },
  currentDot: { width: 9, height: 9, backgroundColor: colorTokens.content.primary },
})
