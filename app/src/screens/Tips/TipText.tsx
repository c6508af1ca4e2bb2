/*
 * Lays out the body of a tip as one column: the author and the date, the text or a drawing in its
 * place, then the evaluation, the recommended features and the recommended content. Nothing is
 * fetched here. The caller passes a tip that it already has, and decides through `updatedAt`
 * whether a date appears.
 */
import { useTranslation } from "react-i18next"

import type { ContentAuthor, RecommendationItem } from "@/api/content/contentFormatters"
import { FeatureRecommendationsSection } from "@/content/features/FeatureRecommendationsSection"
import type { FeatureBlock } from "@/content/features/featureBlocks"
import { Author } from "@/content/reading/Author"
import { ContentEvaluation } from "@/content/reading/ContentEvaluation"
import { ContentRecommendationList } from "@/content/reading/ContentRecommendationList"
import { ReadingText } from "@/content/reading/ReadingText"
import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { localDate } from "@/domain/dates"

interface TipTextProps {
  tip: {
    content?: string | null
    author?: ContentAuthor | null
    fromAuthor?: ContentAuthor | null
    recommendations?: readonly RecommendationItem[]
    featureRecommendations?: readonly FeatureBlock[]
  }
  /**
   * Only undefined hides the date line; a timestamp of 0 would still be formatted and shown.
   */
  updatedAt?: string | number
}

/** Everything of a tip below its title. */
export const TipText = ({ tip, updatedAt }: TipTextProps) => {
  const { t } = useTranslation()
  // A tip without recommendations gives both sections an empty array instead of undefined.
  // `content` gets no default, because null, undefined and an empty string all lead to the
  // drawing.
  const { content, author, fromAuthor, recommendations = [], featureRecommendations = [] } = tip
  return (
    <Stack padding={16} gap={24}>
      <Stack gap={16}>
        {author && (
          <Author
            variant={fromAuthor ? "fromAuthor" : "default"}
            author={author}
            fromAuthor={fromAuthor}
          />
        )}
        {updatedAt !== undefined && (
          <Text font="bodySm" color="secondary">
            {t("COMMON.UPDATED_AT", { date: localDate(updatedAt).format("DD/MM/YYYY") })}
          </Text>
        )}
      </Stack>
      {content ? (
        <ReadingText content={content} />
      ) : (
        <Icon
          name="custom:woman_meditating"
          size={180}
          color="accentPrimary"
          style={{ alignSelf: "center" }}
        />
      )}
      <ContentEvaluation />
      <FeatureRecommendationsSection featureRecommendations={featureRecommendations} />
      <ContentRecommendationList recommendations={recommendations} />
    </Stack>
  )
}
