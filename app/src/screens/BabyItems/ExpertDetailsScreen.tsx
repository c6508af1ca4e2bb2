import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { StaticContentsSlug } from "@/api/content/staticContent"
import { NavBar } from "@/design/bars/NavBar"
import { Image } from "@/design/Image"
import { useMarginBottom } from "@/design/ScreenFrame"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"

/** Presents who chose the products of the buying guide. */
const ExpertDetailsScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "FAQ_PURCHASE.EXPERT_DETAILS" })
  const { top } = useSafeAreaInsets()
  const marginBottom = useMarginBottom(16)
  const openEthics = () =>
    navigate(COMMON_SCREEN_STACK.STATIC_CONTENTS_SCREEN, { slug: StaticContentsSlug.ethics })
  return (
    <Stack.Scroll
      grow
      accentScope="mandarin"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{
        gap: 24,
        padding: 16,
        paddingTop: top + 16,
        paddingBottom: marginBottom,
      }}
    >
      <NavBar title={t("NAME")} />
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
        <Image
          source={require("@/resources/images/faq-purchase.webp")}
          style={{ width: "100%", height: "100%" }}
        />
      </Stack>
      <Text>{t("TEXT")}</Text>
      <Text>
        {t("ETHICAL_MSG1")}
        <Text color="accentPrimary" decorationLine="underline" role="link" onPress={openEthics}>
          {t("ETHICAL_MSG2")}
        </Text>
      </Text>
    </Stack.Scroll>
  )
}

export default ExpertDetailsScreen
