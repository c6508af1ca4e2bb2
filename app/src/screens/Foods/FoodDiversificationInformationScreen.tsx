/*
 * Lays out a static guide as one scrolling page: an introduction, a run of topics, then the two
 * experts behind the text. The copy comes from translations, and the constants here supply only
 * key stems and portraits. Author builds its own key prefix from the expert's name, so the screen
 * passes it just the parts to show.
 */
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { Avatar } from "@/design/Avatar"
import { NavBar } from "@/design/bars/NavBar"
import { Markdown } from "@/design/markdown/Markdown"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

/**
 * Order on screen, and stems of the text keys: EQUIPMENT reads EQUIPMENT.TITLE and EQUIPMENT.DESC,
 * the latter as Markdown.
 */
const TOPICS = [
  "WHEN_TO_START",
  "EQUIPMENT",
  "HOW_TO_PROCEED",
  "HOW_TO_PRESENT_FOOD",
  "HOW_TO_INTRODUCE_ALLERGENS",
  "HOW_TO_COOK",
  "POTS_SHOULD_BE_AVOIDED",
  "EAT_ENOUGH",
]

/**
 * The bundler resolves require calls statically, so the paths are literals and can't be built from
 * the name.
 */
const PORTRAITS = {
  EXPERT_1: require("@/resources/images/food-expert-1.webp"),
  EXPERT_2: require("@/resources/images/food-expert-2.webp"),
}

interface AuthorProps {
  /** The name of the expert's texts. */
  name: "EXPERT_1" | "EXPERT_2"
  /**
   * Text that is already translated, unlike parts, which are key stems that Author translates.
   */
  subtitle?: string
  parts: string[]
}

const Author = ({ name, subtitle, parts }: AuthorProps) => {
  // The name selects both these texts and the portrait, so another expert needs an entry in each.
  const { t } = useTranslation("translation", {
    keyPrefix: `FOOD_DIVERSIFICATION.INFORMATION.AUTHOR.${name}`,
  })
  return (
    <Stack gap={16}>
      <Stack.Row align="center" gap={12}>
        <Avatar size="sm" picture={PORTRAITS[name]} />
        <Stack grow>
          <Text font="bodyMdBold">{t("NAME")}</Text>
          {subtitle && <Text color="secondary">{subtitle}</Text>}
        </Stack>
      </Stack.Row>
      {parts.map(part => (
        <Stack key={part} gap={4}>
          <Text font="h4">{t(`${part}.TITLE`)}</Text>
          <Text>{t(`${part}.DESC`)}</Text>
        </Stack>
      ))}
    </Stack>
  )
}

/** A guide to starting on solid foods, and who wrote it. */
const FoodDiversificationInformationScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "FOOD_DIVERSIFICATION.INFORMATION" })
  const { top, bottom } = useSafeAreaInsets()
  return (
    <Stack.Scroll
      paddingTop={top + 16}
      paddingHorizontal={16}
      paddingBottom={bottom + 24}
      gap={24}
      showsVerticalScrollIndicator={false}
    >
      <NavBar title={t("TITLE")} />
      <Markdown content={t("INTRO")} />
      {TOPICS.map(topic => (
        <Stack key={topic} gap={8}>
          <Text font="h3" role="heading">
            {t(`${topic}.TITLE`)}
          </Text>
          <Markdown content={t(`${topic}.DESC`)} />
        </Stack>
      ))}
      <Text font="h2" role="heading">
        {t("AUTHOR.TITLE")}
      </Text>
      <Author name="EXPERT_1" parts={["EDUCATION", "EXPERIENCES", "ACTIVITIES", "SPECIALTIES"]} />
      <Stack height={1} color="subtle" />
      <Author
        name="EXPERT_2"
        subtitle={t("AUTHOR.EXPERT_2.SUBTITLE")}
        parts={["EDUCATIONS", "EXPERIENCES", "SPECIALTIES"]}
      />
    </Stack.Scroll>
  )
}

export default FoodDiversificationInformationScreen
