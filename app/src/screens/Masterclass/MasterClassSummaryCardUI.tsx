/*
 * Lays out the masterclass card: a disc and the expert's portrait on the right, the texts and the
 * caller's children on the left. Disc and portrait are computed from the card's measured size,
 * starting from an estimate that the layout event then corrects. The disc grows while the texts
 * fade in one after another; disableAnimation reaches both as isStill.
 */
import { type PropsWithChildren, useEffect, useState } from "react"
import { Animated, Easing, StyleSheet } from "react-native"

import { Card } from "@/design/Card"
import { Image } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens, DEVICE_CONSTANTS } from "@/design/tokens"
import { NATIVE_DRIVER, useAnimatedValue } from "@/platform/device/motion"

import { FadeIn } from "../Article/FadeIn"

const { lilac } = colorTokens.accent
/**
 * An estimate that lets the first frame be drawn before the card is measured.
 */
const FIRST_SIZE = { width: DEVICE_CONSTANTS.WINDOW_WIDTH - 32, height: 230 }

interface Size {
  width: number
  height: number
}

/** The disc's position: half below the lower edge, a quarter beyond the right one. */
const getDisc = ({ width, height }: Size) => {
  // The cap of twice the height keeps the visible upper half within the card. At 358 by 230 the
  // smaller value is 268.5, so the disc sits 134.25 below the lower edge and about 67 beyond the
  // right one.
  const size = Math.min(width * 0.75, height * 2)
  return { width: size, height: size, right: -size / 4, bottom: -size / 2 }
}

/**
 * Its left edge lies at 53 per cent of the card's width, slightly under the text column, which
 * takes 60.
 */
const getPortrait = ({ width, height }: Size) => ({
  width: width * 0.6,
  height,
  right: -width * 0.13,
  bottom: -height * 0.15,
})

/** A disc that rises from below the card. */
const Disc = ({ isStill, ...size }: ReturnType<typeof getDisc> & { isStill: boolean }) => {
  // Starts at full size when still, because the effect below then does nothing.
  const scale = useAnimatedValue(isStill ? 1 : 0)
  useEffect(() => {
    if (isStill) return
    const growth = Animated.timing(scale, {
      toValue: 1,
      duration: 800,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: NATIVE_DRIVER,
    })
    growth.start()
    // Stops the growth if the disc goes away before the 800 ms are over.
    return () => growth.stop()
  }, [scale, isStill])
  // Scaling works from the centre, which lies on the card's lower edge, so growing looks like
  // rising.
  return <Animated.View style={[styles.disc, size, { transform: [{ scale }] }]} />
}

interface MasterClassSummaryCardUIProps {
  title: string
  expertName?: string
  expertJob?: string
  expertImage?: string
  disableAnimation?: boolean
}

export const MasterClassSummaryCardUI = ({
  title,
  expertName,
  expertJob,
  expertImage,
  disableAnimation: isStill = false,
  children,
}: PropsWithChildren<MasterClassSummaryCardUIProps>) => {
  // Differences of up to 2 are ignored by returning the same object, which spares a render. From
  // 358 by 230, a layout of 359 by 231 changes nothing, while a height of 240 replaces the size.
  const [size, setSize] = useState(FIRST_SIZE)
  // Disc and portrait come before the texts, so the texts are drawn over them. The delays grow by
  // 50 from expert to children.
  return (
    <Card
      color="accentSecondary"
      onLayout={({ nativeEvent: { layout } }) =>
        setSize(known =>
          Math.max(Math.abs(layout.width - known.width), Math.abs(layout.height - known.height)) > 2
            ? { width: layout.width, height: layout.height }
            : known,
        )
      }
    >
      <Disc {...getDisc(size)} isStill={isStill} />
      <Image
        source={expertImage}
        contentFit="contain"
        style={[styles.portrait, getPortrait(size)]}
      />
      <Stack padding={16} gap={4} style={styles.text}>
        <FadeIn isStill={isStill} delay={150}>
          <Text font="h2" numberOfLines={2}>
            {expertName}
          </Text>
        </FadeIn>
        <FadeIn isStill={isStill} delay={200}>
          <Text font="bodySm" numberOfLines={2}>
            {expertJob}
          </Text>
        </FadeIn>
        <FadeIn isStill={isStill} delay={250} style={styles.title}>
          <Text font="h2" numberOfLines={3}>
            {title}
          </Text>
        </FadeIn>
        <FadeIn isStill={isStill} delay={300}>
          {children}
        </FadeIn>
      </Stack>
    </Card>
  )
}

const styles = StyleSheet.create({
  disc: { position: "absolute", borderRadius: 1000, backgroundColor: lilac.primary },
  portrait: { position: "absolute" },
  text: { width: "60%" },
  title: {
    marginTop: 12,
    paddingLeft: 12,
    borderLeftWidth: 2,
    borderLeftColor: lilac.primary,
  },
})
