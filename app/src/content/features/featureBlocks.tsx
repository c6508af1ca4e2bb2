/*
 * Decides whether a recommended block can be shown and draws it, with one branch for each kind of
 * block. `hasFeature` asks whether there is content for it, `isFeatureOffered` whether the remote
 * flags allow it; `FeatureCard` checks neither flag nor offer, so callers filter first.
 */
import type { FeatureRecommendationBlock } from "@/api/content/contentDocuments"
import { filterTherapies } from "@/api/therapies"
import type { AccentName } from "@/design/tokens"
import type { TherapyItemEntry } from "@/domain/user"
import { remoteConfig } from "@/store/slices/remoteConfig"
import { useSelectCurrentTherapies } from "@/store/slices/user"

import { CatalogCard, hasCatalog } from "./CatalogCard"
import { getTherapyCard } from "./registry"
import { hasTool, ToolBanner } from "./ToolBanner"

export type FeatureBlock = FeatureRecommendationBlock
type Followed = readonly TherapyItemEntry[]

/**
 * Without a registered card no programme counts, so `hasFeature` turns down a therapy block that
 * couldn't be drawn.
 */
const getPrograms = ({ therapies }: FeatureBlock, followed: Followed) =>
  getTherapyCard() ? filterTherapies(therapies ?? [], followed) : []

/** Whether the app has anything to show for a block. */
export const hasFeature = (block: FeatureBlock, followed: Followed) => {
  if (block.blockType === "reco_feat_catalogs") return hasCatalog(block.catalog)
  if (block.blockType === "reco_feat_tools") return hasTool(block.tool)
  // A block of an unknown kind ends here as false.
  return block.blockType === "reco_feat_therapies" && getPrograms(block, followed).length > 0
}

const isOn = (key: string) => remoteConfig().getValue(key).asBoolean()

/** Whether the block's feature is offered in the user's country now. */
export const isFeatureOffered = ({ blockType, catalog }: FeatureBlock) => {
  if (blockType === "reco_feat_therapies") return isOn("therapyEnable") && !isOn("shouldCallKexo")
  // Only this one catalogue has a flag of its own; tools and the other catalogues pass.
  return catalog !== "FAQPurchase" || isOn("faqPurchaseEnable")
}

/** What a text recommends of the app itself. */
export const FeatureCard = ({ block, accent }: { block: FeatureBlock; accent?: AccentName }) => {
  const followed = useSelectCurrentTherapies()
  const TherapyCard = getTherapyCard()
  if (block.blockType === "reco_feat_catalogs") return <CatalogCard type={block.catalog} />
  if (block.blockType === "reco_feat_tools") return <ToolBanner type={block.tool} accent={accent} />
  // One block can hold several programmes and so give several cards, filtered by the same
  // `getPrograms` that `hasFeature` counts with.
  return (
    TherapyCard &&
    getPrograms(block, followed).map(program => (
      <TherapyCard key={program.slug} therapy={program} />
    ))
  )
}
