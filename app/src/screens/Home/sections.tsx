import { type StyleProp, View, type ViewStyle } from "react-native"

import { late } from "@/navigation/late"

import { useIsWrapOffered } from "../Wraps/useIsWrapOffered"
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
const LateWraps = late(
  async () => (await import("../Wraps/Wraps")).Wraps,
  <View style={{ height: 83, marginTop: 16 }} />,
)
export const Wraps = (props: WrapsProps) =>
  useIsWrapOffered() ? <LateWraps {...props} style={{ marginTop: 16 }} /> : null
export const TipsSection = late(async () => (await import("../Tips/TipsSection")).TipsSection)
export const Stories = late(
  async () => (await import("../Stories/Stories")).Stories,
  // As high as the cards, so that nothing moves when they come.
  <View style={{ height: 128, marginTop: 32 }} />,
)
export const FutureChildProgressionDiscoverSection = late(
  async () =>
    (await import("../ParentOffer/FutureChildProgression")).FutureChildProgressionDiscoverSection
      .Memo,
)
export const TherapyBanner = NotBuiltYet
export const IrraBanner = NotBuiltYet
export const ProSubjectSection = NotBuiltYet
export const FamilyInviteBanner = late(
  async () => (await import("../Family/FamilyInviteBanner")).FamilyInviteBanner.Memo,
)
export const RestartMasterClass = NotBuiltYet
export const ThematicSection = NotBuiltYet
export const SelectedSection = NotBuiltYet
export const ProCardsSection = NotBuiltYet
