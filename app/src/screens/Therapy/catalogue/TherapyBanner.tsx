/*
 * Shows a banner that opens the list of therapies, provided that the remote configuration enables
 * it. Otherwise it renders nothing, so the caller needs no check of its own.
 */
import { memo } from "react"
import { useTranslation } from "react-i18next"
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native"

import { Card } from "@/design/Card"
import { Gradient } from "@/design/Gradient"
import { Image } from "@/design/Image"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { NAVIGATOR_NAMES, THERAPY_STACK } from "@/navigation/routes"
import { remoteConfig } from "@/store/slices/remoteConfig"

/**
 * The bundler resolves the path at build time, so it has to remain a literal string.
 */
const PICTURE = require("@/resources/images/therapy-bg-img.webp")

/**
 * Needs nothing from the component, so it lives outside and keeps one identity across renders.
 */
const openList = () =>
  navigate(NAVIGATOR_NAMES.THERAPY_NAVIGATOR, { screen: THERAPY_STACK.LIST_SCREEN })

/** Leads from the home to the programmes, where they are switched on. */
export const TherapyBanner = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const { t } = useTranslation("translation", { keyPrefix: "THERAPY.BANNER" })
  // Has to follow the hook above, since hooks must run in the same order whether or not the banner
  // is shown.
  if (!remoteConfig().getValue("therapyEnable").asBoolean()) return null
  // Later children are painted over earlier ones: picture, then gradient, then text. The gradient
  // starts clear at 20% and reaches an opacity of 0.8 at the bottom, where the text stands.
  return (
    <Card
      testID="therapyBanner"
      color="primaryInverse"
      onPress={openList}
      minHeight={144}
      marginHorizontal={16}
      padding={16}
      gap={4}
      align="center"
      justify="flex-end"
      style={style}
    >
      <Image source={PICTURE} contentFit="cover" style={StyleSheet.absoluteFill} />
      <Gradient.Linear style={StyleSheet.absoluteFill}>
        <Gradient.Stop offset="20%" color="primaryInverse" opacity={0} />
        <Gradient.Stop offset="100%" color="primaryInverse" opacity={0.8} />
      </Gradient.Linear>
      <Text font="h2" color="primaryInverse" align="center">
        {t("TITLE")}
      </Text>
      <Text color="primaryInverse" align="center">
        {t("DESCRIPTION")}
      </Text>
    </Card>
  )
}

// Skips renders while style keeps its reference; an object written inline would defeat it.
TherapyBanner.Memo = memo(TherapyBanner)
