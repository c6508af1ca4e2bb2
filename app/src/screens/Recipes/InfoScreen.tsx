/*
 * Shows a page about the author of the recipes, with a bundled picture and translated Markdown
 * text.
 */
import { useTranslation } from "react-i18next"

import { ExpertPage } from "@/content/features/ExpertPage"
import { Markdown } from "@/design/markdown/Markdown"

/** Presents who writes the recipes. */
const InfoScreen = () => {
  // With this prefix, the key "NAME" below stands for "RECIPES.INFO.NAME".
  const { t } = useTranslation("translation", { keyPrefix: "RECIPES.INFO" })
  return (
    <ExpertPage
      accent="lilac"
      name={t("NAME")}
      picture={require("@/resources/images/recipe-author.webp")}
    >
      <Markdown.Memo content={t("CONTENT")} />
    </ExpertPage>
  )
}

export default InfoScreen
