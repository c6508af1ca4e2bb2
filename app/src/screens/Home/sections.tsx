import type { StyleProp, ViewStyle } from "react-native"

import { FamilyInviteBanner as InviteBanner } from "../Family/FamilyInviteBanner"
import { FutureChildProgressionDiscoverSection as ProgressionSection } from "../ParentOffer/FutureChildProgression"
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

/** Each section replaces its line here with an import once it is built. */
const NotBuiltYet = (_: SectionProps) => null

export const Header = HomeHeader.Memo
export const Stories = NotBuiltYet
export const Wraps = (_: WrapsProps) => null
export const TipsSection = NotBuiltYet
export const FutureChildProgressionDiscoverSection = ProgressionSection.Memo
export const TherapyBanner = NotBuiltYet
export const IrraBanner = NotBuiltYet
export const ProSubjectSection = NotBuiltYet
export const FamilyInviteBanner = InviteBanner.Memo
export const RestartMasterClass = NotBuiltYet
export const ThematicSection = NotBuiltYet
export const SelectedSection = NotBuiltYet
export const ProCardsSection = NotBuiltYet
