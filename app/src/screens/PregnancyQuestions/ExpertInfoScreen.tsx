/*
 * Shows the translated name, picture and Markdown text of the expert on the shared expert page.
 * The picture comes from the same hook as the one on the card in `CanISection`, so both places
 * show the same one.
 */
import { useTranslation } from "react-i18next"

import { ExpertPage } from "@/content/features/ExpertPage"
import { useLocalizedPregnancyQuestionExpertPicture } from "@/content/features/proGuides"
import { Markdown } from "@/design/markdown/Markdown"

/** Presents who answers the pregnancy questions. */
const ExpertInfoScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "FAQ_PREGNANCY.EXPERT" })
  return (
    <ExpertPage
      accent="sea"
      name={t("NAME")}
      picture={useLocalizedPregnancyQuestionExpertPicture()}
    >
      <Markdown.Memo content={t("CONTENT")} />
    </ExpertPage>
  )
}

export default ExpertInfoScreen
