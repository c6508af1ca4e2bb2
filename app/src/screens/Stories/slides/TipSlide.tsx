/*
 * Shows the daily, weekly and fertility tips as story slides with one layout. The three exported
 * stories turn their own content into the props of TipSlide: whom the tip is for, which period it
 * covers, its text, its look and the history to open. TipSlide lays these out and, when opened,
 * runs the optional callback before it navigates.
 */
import type { ReactNode } from "react"
import { useTranslation } from "react-i18next"

import { logSelectFertiTip } from "@/analytics/contentEvents"
import type { ContentAuthor } from "@/api/content/contentFormatters"
import { Stack } from "@/design/Stack"
import type { AccentName } from "@/design/tokens"
import { type Destination, toRoute } from "@/navigation/destinations"
import { navigate } from "@/navigation/navigate"
import { toFertiTipHistory, toTipHistory, toWeeklyHistory } from "@/navigation/tipHistory"
import { useAppSelector } from "@/store/hooks"
import { useLocale } from "@/store/localeHooks"

import type { StoryContents, StoryTarget } from "../feed/storyItems"
import { StoryContentAuthor } from "../kit/StoryContentAuthor"
import { type SlideActions, SlideIcon, SlideTags, SlideTitle, StorySlide } from "../kit/StorySlide"
import { StoryTag, StoryTargetTag } from "../kit/StoryTag"
import { StoryContentPreviewCard } from "../kit/TiltedCards"

interface TipSlideProps extends SlideActions {
  accent: AccentName
  /**
   * Drawn by the caller, since the icon's size, place and rotation differ from tip to tip.
   */
  background: ReactNode
  target: StoryTarget
  period: string
  /**
   * Each part may be missing. Without content the whole lower block goes, and the tag with the
   * kind goes with it.
   */
  tip: { title?: string | null; content?: string | null; author?: ContentAuthor | null }
  /** What kind of tip it is. */
  kind?: string
  label: string
  /**
   * Kept as data and turned into arguments for navigate when the slide is opened, not while it
   * renders.
   */
  destination: Destination
  onSelect?: () => void
}

/**
 * What isn't named here, such as accent, background, label and the slide actions, stays in frame
 * and reaches StorySlide untouched. onOpen is set after the spread, so one passed in from outside
 * would be overridden.
 */
const TipSlide = ({
  target,
  period,
  tip,
  kind,
  destination,
  onSelect,
  ...frame
}: TipSlideProps) => (
  <StorySlide
    {...frame}
    onOpen={() => {
      // Comes before the navigation, so the callback runs while the story is still the current
      // screen.
      onSelect?.()
      navigate(...toRoute(destination))
    }}
  >
    <Stack gap={24}>
      <SlideTags>
        <StoryTargetTag target={target} />
        <StoryTag label={period} />
      </SlideTags>
      {tip.author && <StoryContentAuthor author={tip.author} />}
      <SlideTitle>{tip.title}</SlideTitle>
    </Stack>
    {tip.content ? (
      <Stack gap={40}>
        {kind ? (
          <StoryTag label={kind} style={{ alignSelf: "flex-start", borderRadius: 8 }} />
        ) : null}
        <StoryContentPreviewCard content={tip.content} />
      </Stack>
    ) : null}
  </StorySlide>
)

export const DailyTipStory = ({
  content,
  ...actions
}: SlideActions & { content: StoryContents["dailyTip"] }) => {
  const { t } = useTranslation("translation", { keyPrefix: "HOME.STORIES" })
  const { locale } = useLocale()
  // Also narrows the type of content: the pregnancy can be read where this is true and the child
  // where it is false.
  const isPregnancy = content.type === "dt-pregnancy"
  // An unborn child has no birthday, so the expected end of the pregnancy takes its place as the
  // date the history is reckoned from.
  const birthday = isPregnancy ? content.pregnancy.expectedEnd : content.child.birthDay
  return (
    <TipSlide
      {...actions}
      accent={isPregnancy ? "sea" : "mandarin"}
      background={<SlideIcon name="custom:lightbulb" share={1.4} right={0.3} bottom={16} />}
      target={isPregnancy ? { type: "pregnancy" } : { type: "child", meta: content.child }}
      period={t("GLOBAL.DURATION.TODAY")}
      tip={content.tip}
      label={t("DAILY_TIP.CTA")}
      destination={toTipHistory({ birthday, isPregnancy, locale })}
    />
  )
}

export const WeeklyTipStory = ({
  content: { child, tip },
  ...actions
}: SlideActions & { content: StoryContents["weeklyTip"] }) => {
  // With this prefix, WEEKLY_TIP.CTA stands for HOME.STORIES.WEEKLY_TIP.CTA.
  const { t } = useTranslation("translation", { keyPrefix: "HOME.STORIES" })
  // A tip without a type has no kind, and TipSlide then shows its content without that tag.
  return (
    <TipSlide
      {...actions}
      accent="mandarin"
      background={
        <SlideIcon name="custom:puzzle" share={1.3} right={0.3} bottom={16} rotate="25deg" />
      }
      target={{ type: "child", meta: child }}
      period={t("GLOBAL.DURATION.THIS_WEEK")}
      tip={tip}
      kind={tip.weeklyTipType?.label}
      label={t("WEEKLY_TIP.CTA")}
      destination={toWeeklyHistory(child.birthDay)}
    />
  )
}

export const FertiTipStory = ({
  content,
  ...actions
}: SlideActions & { content: StoryContents["fertiTip"] }) => {
  const { t } = useTranslation("translation", { keyPrefix: "HOME.STORIES" })
  // Name and image are selected apart, because one selector returning both in a new object would
  // give a different reference on each call.
  const firstName = useAppSelector(({ user }) => user.data.firstName ?? "")
  const image = useAppSelector(({ user }) => user.data.image)
  const { cycleNumber, cyclePosition } = content
  // The content serves as the tip itself and also yields the history's destination. The log is
  // started without being awaited, so navigation follows at once.
  return (
    <TipSlide
      {...actions}
      accent="lilac"
      background={<SlideIcon name="custom:sapling" share={1.2} left={1 / 12} bottom={0} />}
      target={{ type: "user", meta: { firstName, image } }}
      period={t("GLOBAL.DURATION.THIS_WEEK")}
      tip={content}
      label={t("FERTI_TIP.CTA")}
      destination={toFertiTipHistory(content)}
      onSelect={() => void logSelectFertiTip({ cycleNumber, cyclePosition })}
    />
  )
}
