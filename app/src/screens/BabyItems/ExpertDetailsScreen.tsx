/*
 * Fills the shared expert page with translated texts and a bundled picture, and closes with a link
 * to the static page on ethics.
 */
import { useTranslation } from "react-i18next"

import { StaticContentsSlug } from "@/api/content/staticContent"
import { ExpertPage } from "@/content/features/ExpertPage"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"

/** Presents who chose the products of the buying guide. */
const ExpertDetailsScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "FAQ_PURCHASE.EXPERT_DETAILS" })
  const openEthics = () =>
    navigate(COMMON_SCREEN_STACK.STATIC_CONTENTS_SCREEN, { slug: StaticContentsSlug.ethics })
  // The link is a Text inside a Text, so it wraps as part of the sentence. JSX adds no space
  // between the two messages, so one has to come from the translations.
  return (
    <ExpertPage
      accent="mandarin"
      name={t("NAME")}
      picture={require("@/resources/images/faq-purchase.webp")}
    >
      <Text>{t("TEXT")}</Text>
      <Text>
        {t("ETHICAL_MSG1")}
        <Text color="accentPrimary" decorationLine="underline" role="link" onPress={openEthics}>
          {t("ETHICAL_MSG2")}
        </Text>
      </Text>
    </ExpertPage>
  )
}

export default ExpertDetailsScreen
