import type { StyleProp, ViewStyle } from "react-native"

import { late } from "@/navigation/late"

import { Header as HomeHeader } from "./Header"

export interface SectionProps {
  /** For the section's own container: a section with nothing to show leaves no gap. */
  style?: StyleProp<ViewStyle>
}

export interface WrapsProps {
  /** The story, counted over all wraps, at which the sheet opens by itself. */
  autoOpenAtIndex?: number
  onStoryClose: () => void
}

/**
 * Each section replaces its line here once it is built. It brings its own code: only the header belongs
 * to the app's first screen.
 */
const NotBuiltYet = (_: SectionProps) => null

export const Header = HomeHeader.Memo
export const Wraps = (_: WrapsProps) => null
export const TipsSection = late(async () => (await import("../Tips/TipsSection")).TipsSection)
/** The tips stand in their place until the stories are built. */
export const Stories = TipsSection
export const FutureChildProgressionDiscoverSection = late(
  async () =>
    (await import("../ParentOffer/FutureChildProgression")).FutureChildProgressionDiscoverSection
      .Memo,
)
export const TherapyBanner = late(
  async () => (await import("../Therapy/catalogue/TherapyBanner")).TherapyBanner.Memo,
)
export const IrraBanner = NotBuiltYet
export const ProSubjectSection = NotBuiltYet
export const FamilyInviteBanner = late(
  async () => (await import("../Family/FamilyInviteBanner")).FamilyInviteBanner.Memo,
)
export const RestartMasterClass = NotBuiltYet
export const ThematicSection = NotBuiltYet
export const SelectedSection = NotBuiltYet
export const ProCardsSection = NotBuiltYet
