/*
 * Builds the ordered list of what the home holds, from the space under the status bar down to the
 * professionals. It is a plain function without hooks: settings and callbacks come in, elements or
 * null come out, so the caller can keep the result in a memo. InOrder then shows the list step by
 * step, and a null entry holds its place there.
 */
import type { ReactElement } from "react"

import { Stack } from "@/design/Stack"

import {
  FamilyInviteBanner,
  FutureChildProgressionDiscoverSection,
  Header,
  IrraBanner,
  ProCardsSection,
  ProSubjectSection,
  RestartMasterClass,
  SelectedSection,
  Stories,
  ThematicSection,
  TherapyBanner,
  TipsSection,
  Wraps,
} from "./sections"

export interface HomeContent {
  topInset: number
  hasStories: boolean
  /** The section in front of which the therapy banner stands. */
  therapyPosition: string
  autoOpenWrapAtIndex?: number
  onStoryClose: () => void
}

/**
 * The second adds space at the sides too, for sections placed with a margin of their own.
 */
const below = { marginTop: 32 }
const inside = { marginTop: 32, marginHorizontal: 16 }

/** The home tab from top to bottom. A slot keeps its place when its section isn't shown. */
export const getHomeSlots = ({
  topInset,
  hasStories,
  therapyPosition,
  autoOpenWrapAtIndex,
  onStoryClose,
}: HomeContent): (ReactElement | null)[] => {
  // The name has to match exactly. Each position is asked for once, so at most one banner appears;
  // a value that matches none, such as a misspelt one, shows no banner at all.
  const therapyBefore = (section: string) =>
    therapyPosition === section ? <TherapyBanner key="therapy" style={below} /> : null

  // Entries that don't apply stay in as null, since InOrder uses the index as key: leaving them
  // out would shift the later sections to other keys and mount them again. Stories take the place
  // of both the tips and the selected content.
  return [
    <Stack key="top" height={topInset} accent="lilac" color="accentSecondary" />,
    <Header key="header" />,
    hasStories ? <Stories key="stories" style={below} /> : null,
    <Wraps
      // A new request, and its end, start the strip afresh.
      key={`wraps ${autoOpenWrapAtIndex}`}
      autoOpenAtIndex={autoOpenWrapAtIndex}
      onStoryClose={onStoryClose}
    />,
    hasStories ? null : <TipsSection key="tips" style={below} />,
    <FutureChildProgressionDiscoverSection key="futureChild" style={inside} />,
    therapyBefore("IrraBanner"),
    <IrraBanner key="irra" style={inside} />,
    therapyBefore("ProSubjectSection"),
    <ProSubjectSection key="proSubject" style={below} />,
    therapyBefore("FamilyInviteBanner"),
    <FamilyInviteBanner key="familyInvite" style={below} />,
    therapyBefore("RestartMasterClass"),
    <RestartMasterClass key="masterclass" style={below} />,
    therapyBefore("ThematicSection"),
    <ThematicSection key="thematic" style={below} />,
    therapyBefore("default"),
    hasStories ? null : <SelectedSection key="selected" style={below} />,
    <ProCardsSection key="proCards" style={below} />,
  ]
}
