/*
 * Draws a pressable card that leads to the AI screen of the chat navigator, over a background made
 * of one linear gradient and two radial glows. The banner first decides from the list of available
 * chats whether it appears at all. The background measures its own frame on layout and passes the
 * size on to the glows, whose circles are given in the same units. The card and the button inside
 * it share one handler, so a press on either leads to the same place.
 */
import { memo, useState } from "react"
import { useTranslation } from "react-i18next"
import { type LayoutRectangle, type StyleProp, StyleSheet, type ViewStyle } from "react-native"

import { useAvailableChats } from "@/api/chatAvailability"
import { Button } from "@/design/Button"
import { Card } from "@/design/Card"
import { Gradient, GradientRoot } from "@/design/Gradient"
import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Tag } from "@/design/Tag"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import { navigate } from "@/navigation/navigate"
import { CHAT_STACK, NAVIGATOR_NAMES } from "@/navigation/routes"
import { RadialGradient, Stop } from "@/platform/media/svg"

const { lilac, mandarin } = colorTokens.accent

interface GlowProps {
  color: string
  opacity: number
  /** How far out the colour stays as it is, from 0 to 1. */
  core?: number
  cx: number
  cy: number
  r: number
}

/**
 * With userSpaceOnUse the centre and radius are lengths in the drawing, not fractions of the
 * frame, so callers must work them out from the measured size. The colour keeps its opacity up to
 * core and then fades to nothing at r: with core 0.5 and r 160 it is even for 80 units and fades
 * over the next 80.
 */
const Glow = ({ color, opacity, core = 0, ...circle }: GlowProps) => (
  <GradientRoot style={StyleSheet.absoluteFill}>
    {identifier => (
      <RadialGradient id={identifier} gradientUnits="userSpaceOnUse" {...circle}>
        <Stop offset={core} stopColor={color} stopOpacity={opacity} />
        <Stop offset={1} stopColor={color} stopOpacity={0} />
      </RadialGradient>
    )}
  </GradientRoot>
)

/** A lilac sky with a warm corner. It fills its frame. */
export const IrraBannerGradient = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  // Zero until the first layout, so both glows begin with a radius of 0 and get their size in the
  // render that onLayout causes. In a frame of 320 by 180 the warm glow has a radius of 180 around
  // the top left corner, and the lilac one a radius of 160 around the point 80, 180 on the lower
  // edge.
  const [{ width, height }, setSize] = useState<Pick<LayoutRectangle, "width" | "height">>({
    width: 0,
    height: 0,
  })
  return (
    <Stack
      aria-hidden
      style={[StyleSheet.absoluteFill, style]}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
    >
      <Gradient.Linear orientation="horizontal" style={StyleSheet.absoluteFill}>
        <Gradient.Stop offset={0} color={mandarin.secondary} opacity={0.2} />
        <Gradient.Stop offset={0.5} color={lilac.secondary} opacity={0.1} />
        <Gradient.Stop offset={1} color={lilac.primary} />
      </Gradient.Linear>
      <Glow color={mandarin.secondary} opacity={0.8} cx={0} cy={0} r={height} />
      <Glow
        color={lilac.secondary}
        opacity={0.3}
        core={0.5}
        cx={width / 4}
        cy={height}
        r={width / 2}
      />
    </Stack>
  )
}

const openAssistant = () =>
  navigate(NAVIGATOR_NAMES.CHAT_NAVIGATOR, { screen: CHAT_STACK.ROOM_LIST_AI_SCREEN })

/** Leads from a text to the assistant, for users who can write to professionals as well. */
export const IrraBanner = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const { t } = useTranslation("translation", { keyPrefix: "BANNER.IRRA" })
  const chats = useAvailableChats()
  // The assistant must be there along with at least one other chat: a list of only "ai" shows
  // nothing, and neither do two chats without it. The hooks stand above this return because React
  // needs them in the same order at each render.
  if (chats.length < 2 || !chats.includes("ai")) return null
  return (
    <Card
      style={style}
      onPress={openAssistant}
      // Screen readers and the keyboard reach the button.
      accessible={false}
      tabIndex={-1}
      accessibilityRole="none"
    >
      <IrraBannerGradient />
      <Stack padding={16} gap={16}>
        <Stack.Row align="center" gap={8}>
          <Stack grow gap={4} align="flex-start">
            <Tag size="sm" accent="mandarin" color="primary" label={t("TAG")} />
            <Text font="h2">{t("TITLE")}</Text>
            <Text font="bodySm">{t("DESCRIPTION")}</Text>
          </Stack>
          <Icon name="custom:irra_speech_bubble" size={80} />
        </Stack.Row>
        <Button
          variant="secondary"
          size="lg"
          alignSelf="stretch"
          label={t("CTA")}
          rightIcon={{ name: "chevron_right" }}
          onPress={openAssistant}
        />
      </Stack>
    </Card>
  )
}

// Skips a render only while the caller passes the same style object; a style written inline is new
// each time.
IrraBanner.Memo = memo(IrraBanner)
