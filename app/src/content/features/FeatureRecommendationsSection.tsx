/*
 * Filters the recommended blocks down to those that can be shown here and draws a card or cards
 * for each under a common heading.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { useSelectCurrentTherapies } from "@/store/slices/user"

import { type FeatureBlock, FeatureCard, hasFeature, isFeatureOffered } from "./featureBlocks"

/**
 * A line is drawn where a block's kind differs from that of the block before: tools, tools,
 * catalogs gets one above the first and one above the third. Blocks aren't sorted, so a kind that
 * comes back later gets its line again.
 */
const DESCRIPTIONS: Record<string, string> = {
  reco_feat_catalogs: "CATALOG.DESC",
  reco_feat_therapies: "THERAPY.DESC",
  reco_feat_tools: "TOOLS.DESC",
}

interface FeatureRecommendationsSectionProps {
  featureRecommendations: readonly FeatureBlock[]
}

/** The tools, catalogues and programmes that go with a text; a line introduces each kind. */
export const FeatureRecommendationsSection = ({
  featureRecommendations,
}: FeatureRecommendationsSectionProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "CONTENT.FEAT_RECO" })
  const followed = useSelectCurrentTherapies()
  // Filtered before drawing, since each block is compared with its neighbour, which has to be one
  // that is shown.
  const blocks = useMemo(
    () =>
      featureRecommendations.filter(
        block => isFeatureOffered(block) && hasFeature(block, followed),
      ),
    [featureRecommendations, followed],
  )
  // Leaves out the heading, too, when no block remains.
  if (!blocks.length) return null
  return (
    <Stack gap={16}>
      <Text font="h2" role="heading">
        {t("TITLE")}
      </Text>
      {blocks.map((block, place) => (
        <Stack key={`${block.blockType}${block.id}`} gap={16}>
          {block.blockType !== blocks[place - 1]?.blockType && (
            <Text>{t(DESCRIPTIONS[block.blockType]).trim()}</Text>
          )}
          <FeatureCard block={block} />
        </Stack>
      ))}
    </Stack>
  )
}
