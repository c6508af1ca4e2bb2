/*
 * Lays out a scrolling page with a title bar, a round portrait and whatever the caller puts below
 * them. `accentScope` is set once on the scroll view, and the portrait names its colours by role
 * (`accentTertiary`, `accentPrimary`) instead of by hue.
 */
import type { ReactNode } from "react"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { NavBar } from "@/design/bars/NavBar"
import { Image, type ImageSource } from "@/design/Image"
import { useMarginBottom } from "@/design/ScreenFrame"
import { Stack } from "@/design/Stack"
import type { AccentName } from "@/design/tokens"

interface ExpertPageProps {
  accent: AccentName
  name: string
  picture: ImageSource
  children: ReactNode
}

/** Presents who stands behind a catalogue of the app. */
export const ExpertPage = ({ accent, name, picture, children }: ExpertPageProps) => {
  // Added to the padding so that the title starts below the status bar: an inset of 47 gives 47 +
  // 16 = 63.
  const { top } = useSafeAreaInsets()
  const marginBottom = useMarginBottom(16)
  return (
    <Stack.Scroll
      grow
      accentScope={accent}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{
        gap: 24,
        padding: 16,
        paddingTop: top + 16,
        paddingBottom: marginBottom,
      }}
    >
      <NavBar title={name} />
      <Stack
        alignSelf="center"
        width={160}
        height={160}
        radius="round"
        overflow="hidden"
        color="accentTertiary"
        borderColor="accentPrimary"
        borderWidth={4}
      >
        <Image source={picture} style={{ width: "100%", height: "100%" }} />
      </Stack>
      {children}
    </Stack.Scroll>
  )
}
