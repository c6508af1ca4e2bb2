/*
 * Collects the home screen's sections as components that can be rendered at once, although the
 * code of nearly all of them is fetched by a dynamic import. The late helper gets a loader and
 * what to show meanwhile; section is its short form for those content with the plain Pending
 * placeholder. Wraps and Stories bring placeholders with a reserved height instead. The header is
 * the exception, imported directly.
 */
import type { ComponentType } from "react"
import { View } from "react-native"

import { late } from "@/navigation/late"

import { useIsWrapOffered } from "../Wraps/useIsWrapOffered"
import { Header as HomeHeader } from "./Header"
import type { SectionProps } from "./HomeSection"
import { Pending } from "./InOrder"

export interface WrapsProps {
  /** The story, counted over all wraps, at which the sheet opens by itself. */
  autoOpenAtIndex?: number
  onStoryClose: () => void
}

/** A section brings its own code: only the header belongs to the app's first screen. */
const section = (load: () => Promise<ComponentType<SectionProps>>) => late(load, <Pending />)

/**
 * Importing a section statically like this would pull its code into the first screen's bundle.
 */
export const Header = HomeHeader.Memo
/**
 * The blank view holds room for the row, with the same top margin of 16 that Wraps passes on.
 */
const LateWraps = late(
  async () => (await import("../Wraps/Wraps")).Wraps,
  <>
    <View style={{ height: 83, marginTop: 16 }} />
    <Pending />
  </>,
)
/**
 * The hook decides before LateWraps is rendered: without an offer there is neither a row nor its
 * placeholder, and no gap is left.
 */
export const Wraps = (props: WrapsProps) =>
  useIsWrapOffered() ? <LateWraps {...props} style={{ marginTop: 16 }} /> : null
export const TipsSection = section(async () => (await import("../Tips/TipsSection")).TipsSection)
export const Stories = late(
  async () => (await import("../Stories/Stories")).Stories,
  <>
    {/* As high as the cards, so that nothing moves when they come. */}
    <View style={{ height: 128, marginTop: 32 }} />
    <Pending />
  </>,
)
/**
 * Import paths stay literal strings in each loader, because the bundler has to find them without
 * running the code. The loader must return the component itself, hence the pick after the await.
 */
export const FutureChildProgressionDiscoverSection = section(
  async () =>
    (await import("../ParentOffer/FutureChildProgression")).FutureChildProgressionDiscoverSection
      .Memo,
)
export const TherapyBanner = section(
  async () => (await import("../Therapy/catalogue/TherapyBanner")).TherapyBanner.Memo,
)
export const IrraBanner = section(
  async () => (await import("@/content/reading/IrraBanner")).IrraBanner.Memo,
)
export const ProSubjectSection = section(
  async () => (await import("./ProSubjectSection")).ProSubjectSection,
)
export const FamilyInviteBanner = section(
  async () => (await import("../Family/FamilyInviteBanner")).FamilyInviteBanner.Memo,
)
export const RestartMasterClass = section(
  async () => (await import("./restart/RestartMasterClass")).RestartMasterClass,
)
export const ThematicSection = section(
  async () => (await import("./ThematicSection")).ThematicSection,
)
export const SelectedSection = section(
  async () => (await import("./SelectedSection")).SelectedSection,
)
export const ProCardsSection = section(
  async () => (await import("./ProCardsSection")).ProCardsSection,
)
