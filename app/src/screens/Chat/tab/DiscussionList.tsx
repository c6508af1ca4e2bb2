/*
 * Builds the chat page for one target: a header with a status tag and a disclaimer, upcoming
 * consultations, the rooms and the consultation card. The outer component works out from focus and
 * navigator whether the socket should connect, and wraps the body in the provider so that the body
 * can subscribe to its events. Gaining focus, pulling the list down and a new-discussion event all
 * end in the same refresh function. The target picks the tag, the texts and the background.
 */
import { NavigationContext } from "@react-navigation/native"
import { useQueryClient } from "@tanstack/react-query"
import { useCallback, useContext, useEffect, useRef, useState } from "react"
import { useTranslation } from "react-i18next"
import { RefreshControl, StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { AI_CHAT_THREADS_QUERY_KEYS } from "@/api/chat/assistantThreads"
import { useDiscussions } from "@/api/chat/rooms"
import { SocketEvents, SocketProvider, useSocketEvent } from "@/api/chat/socket"
import { type ChatTarget, getChatOpeningHours } from "@/api/chatAvailability"
import { useUpcomingConsultations } from "@/api/consultations"
import { useUnseenCount } from "@/api/discussions"
import { useScreenFocus } from "@/api/http/screenFocus"
import { NavBar } from "@/design/bars/NavBar"
import { Gradient } from "@/design/Gradient"
import { Pressable } from "@/design/Pressable"
import { useMarginBottom } from "@/design/ScreenFrame"
import { Stack } from "@/design/Stack"
import { Tag } from "@/design/Tag"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import { CHAT_STACK } from "@/navigation/routes"

import { UpcomingConsultations } from "../../Consultation/UpcomingConsultations"
import { openAssistantPage } from "../assistant/ChatAIHeader"
import { ChatRooms } from "./ChatRooms"
import { ConsultationSection } from "./ConsultationSection"
import { GradientBackground } from "./GradientBackground"

const OnlineIndicator = () => {
  const { t } = useTranslation("translation", { keyPrefix: "CHAT.PRO" })
  const { isOnline, openingHour } = getChatOpeningHours()
  return isOnline ? (
    <Tag label={t("ONLINE")} accent="sea" />
  ) : (
    <Tag label={t("OFFLINE", { openingHour })} accent="mandarin" />
  )
}

const AIIndicator = () => {
  const { t } = useTranslation()
  return (
    <Stack radius="md" overflow="hidden" paddingHorizontal={8} paddingVertical={4}>
      <Gradient.Linear
        orientation={{ x1: "0%", y1: "0%", x2: "100%", y2: "100%" }}
        style={StyleSheet.absoluteFill}
      >
        <Gradient.Stop offset="0%" color="#EFA962" />
        <Gradient.Stop offset="32%" color="#FAD4B5" />
        <Gradient.Stop offset="100%" color="#AB8BE0" />
      </Gradient.Linear>
      <Text font="bodySmBold">{t("CHAT.IA_TAB.TAG")}</Text>
    </Stack>
  )
}

/** Who answers, and when. */
const Disclaimer = ({ chatTarget }: { chatTarget: ChatTarget }) => {
  const { t } = useTranslation("translation", { keyPrefix: "CHAT" })
  // The assistant's text names no opening hours, so this branch returns before they are read.
  if (chatTarget === "ai")
    return (
      <Stack gap={4}>
        <Text>{t("IA_TAB.DESCRIPTION")}</Text>
        <Pressable role="link" feedback="opacity" onPress={openAssistantPage} hitSlop={16}>
          <Text font="bodyXs" decorationLine="underline">
            {t("IA_TAB.CTA")}
          </Text>
        </Pressable>
      </Stack>
    )
  const { isDifferentFromParis, openingHour, closingHour } = getChatOpeningHours()
  return (
    <Text>
      {isDifferentFromParis ? t("DESCRIPTION_TZ", { openingHour, closingHour }) : t("DESCRIPTION")}
    </Text>
  )
}

/**
 * Keyed by chat target. `unavailable` is listed with undefined on purpose of the lookup: the nav
 * bar then gets no right-hand component instead of a tag.
 */
const INDICATORS = { default: OnlineIndicator, ai: AIIndicator, unavailable: undefined }

const AI_BACKGROUND = [
  { offset: "0%", color: "secondary" as const },
  { offset: "50%", color: colorTokens.accent.mandarin.tertiary },
  { offset: "100%", color: colorTokens.accent.lilac.tertiary },
]

/** True for so many ms after the first render. */
const usePatience = (duration: number) => {
  // Goes from true to false once and is not set back: after the timer has fired, it stays false
  // until the component is mounted anew, even if the duration changes.
  const [isPatient, setIsPatient] = useState(true)
  useEffect(() => {
    const timer = setTimeout(() => setIsPatient(false), duration)
    // Drops a pending timer on unmount or when the duration changes, so that an outdated one
    // cannot end the patience.
    return () => clearTimeout(timer)
  }, [duration])
  return isPatient
}

const Body = ({ chatTarget, noIcon }: Required<DiscussionListProps>) => {
  const { t } = useTranslation()
  const { top } = useSafeAreaInsets()
  const paddingBottom = useMarginBottom(16)
  const isFocused = useScreenFocus()
  const { refetch: refetchUnseen } = useUnseenCount()
  const { refetch } = useDiscussions()
  const client = useQueryClient()
  const consultations = useUpcomingConsultations(chatTarget === "default")
  // They stand above the rooms, which would move under the thumb; but nobody waits long for them.
  const isPatient = usePatience(1000)
  // Waiting ends with the first of three events: the consultations arrive, one attempt fails, or a
  // second has passed. If the request takes 3 s, the rooms appear after about 1 s and the
  // consultations are put above them later; if it takes 300 ms, both appear together.
  const isWaiting = isPatient && consultations.isLoading && !consultations.failureCount
  const isAI = chatTarget === "ai"
  const Indicator = INDICATORS[chatTarget]

  // Holds the refresh function of the latest render. The effect and the socket callback below go
  // through the ref, so they need not list the refetch functions as dependencies and still call
  // the current ones.
  const refresh = useRef(() => {})
  refresh.current = () => {
    refetchUnseen()
    void refetch()
    // Invalidating marks the assistant's threads as stale and refetches those in use, so this
    // component needs no query of its own for them.
    void client.invalidateQueries({ queryKey: AI_CHAT_THREADS_QUERY_KEYS.GET() })
  }
  // Runs on mount as well if the screen is already in focus; losing focus runs the effect too, but
  // refreshes nothing.
  useEffect(() => {
    if (isFocused) refresh.current()
  }, [isFocused])
  // A discussion announced by the socket refreshes the same data as a pull, whether or not the
  // screen is in focus at that moment.
  useSocketEvent(
    SocketEvents.NEW_MOBILE_DISCUSSION_EVENT,
    useCallback(() => refresh.current(), []),
  )

  // The assistant's gradient lies behind the whole page, while the other targets colour only the
  // header. The scroll view has no top padding, because the header adds the safe-area inset
  // itself: an inset of 47 gives 71. With `refreshing` fixed at false, the pull spinner is not
  // tied to the requests.
  return (
    <Stack grow color="secondary">
      {isAI && <GradientBackground config={AI_BACKGROUND} />}
      <Stack.Scroll
        grow
        padding={16}
        paddingTop={0}
        paddingBottom={paddingBottom}
        gap={24}
        bounces={!isAI}
        showsVerticalScrollIndicator={false}
        refreshControl={<RefreshControl refreshing={false} onRefresh={() => refresh.current()} />}
      >
        <Stack padding={16} paddingTop={top + 24} gap={24} style={styles.header}>
          {!isAI && <GradientBackground color={colorTokens.accent.mandarin.tertiary} />}
          <NavBar
            noIcon={noIcon}
            title={t(isAI ? "CHAT.IA_TAB.TITLE" : "CHAT.TITLE")}
            RightComponent={Indicator && <Indicator />}
          />
          <Disclaimer chatTarget={chatTarget} />
        </Stack>
        <UpcomingConsultations upcomingConsultations={consultations.data} />
        {!isWaiting && (
          <>
            <ChatRooms chatTarget={chatTarget} />
            <Text font="bodySm" color="secondary" align="center">
              {t("CHAT.LEGAL")}
            </Text>
            <ConsultationSection />
          </>
        )}
      </Stack.Scroll>
    </Stack>
  )
}

interface DiscussionListProps {
  chatTarget: ChatTarget
  /** Without the way back. */
  noIcon?: boolean
}

/**
 * Typed as plain strings so that `includes` accepts a route name that is not known to be a chat
 * route.
 */
const CHAT_ROUTES: string[] = Object.values(CHAT_STACK)

/** Whether the chat's own navigator holds this screen: it then listens for as long as it is open. */
const useIsInChatStack = () => {
  // Read from the context because useNavigation throws where there is no navigator; here
  // `navigation` is just undefined and the optional chaining below carries that on.
  const navigation = useContext(NavigationContext)
  const state = navigation?.getState()
  // Compares the route that is active in the enclosing navigator during this render; getState
  // alone does not subscribe to later changes.
  return CHAT_ROUTES.includes(state?.routes[state.index]?.name ?? "")
}

/** Everybody who can be asked: who answers when, and the family's rooms. */
export const DiscussionList = ({ chatTarget, noIcon = true }: DiscussionListProps) => {
  // Outside the chat stack `shouldConnect` follows focus alone, so it turns false once the user
  // moves to another screen.
  const isFocused = useScreenFocus()
  const isInChatStack = useIsInChatStack()
  return (
    <SocketProvider shouldConnect={isFocused || isInChatStack}>
      <Body chatTarget={chatTarget} noIcon={noIcon} />
    </SocketProvider>
  )
}

/**
 * Cancels the scroll view's padding of 16 on both sides, so that the header's background reaches
 * the edges; the header then pads its own content by 16.
 */
const styles = StyleSheet.create({ header: { marginHorizontal: -16 } })
