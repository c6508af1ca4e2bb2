/*
 * Shows a masterclass as two story slides, first its speaker and then its episodes, both inside
 * one shared frame that logs and opens the masterclass. The card's own data fills the frame and
 * the first slide, while the episodes come from a detail query by the same id. The first slide
 * already starts that query, so the second can often show its list without waiting.
 */
import type { PropsWithChildren } from "react"
import { useTranslation } from "react-i18next"

import { logMasterclassSelect } from "@/analytics/contentEvents"
import { useMasterclassDetailQuery } from "@/api/content/contentDetails"
import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { IconButton } from "@/design/IconButton"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"

import { MasterClassSummaryCardUI } from "../../Masterclass/MasterClassSummaryCardUI"
import { StepItem } from "../../Masterclass/StepItem"
import type { ContentStory } from "../feed/storyItems"
import { type SlideActions, SlideChip, SlideIcon, SlideTitle, StorySlide } from "../kit/StorySlide"
import { TiltedCards } from "../kit/TiltedCards"
import { ContentTags } from "./ReadingSlides"

type MasterclassSlideProps = SlideActions & { content: ContentStory }

/**
 * The frame of both slides. It takes content for itself and hands the remaining actions on to
 * StorySlide; the props written after the spread win over actions of the same name.
 */
const BaseStory = ({ content, children, ...actions }: PropsWithChildren<MasterclassSlideProps>) => {
  const { t } = useTranslation()
  const { id, title, logInfo } = content.item
  // The event goes out before the navigation and isn't awaited, so a slow log can't hold back the
  // screen. With several age levels or categories the first of each is logged, and with none the
  // field is undefined.
  const open = () => {
    void logMasterclassSelect({
      masterclass_id: id,
      title,
      age_level: logInfo?.age_levels?.[0]?.name,
      category: logInfo?.categories?.[0]?.slug,
    })
    navigate(COMMON_SCREEN_STACK.MASTERCLASS_SCREEN, { masterclassId: id })
  }
  return (
    <StorySlide
      {...actions}
      accent="lilac"
      background={
        <SlideIcon
          name="custom:microphone"
          share={1.8}
          right={0.3}
          bottom={-0.18 * DEVICE_CONSTANTS.WINDOW_WIDTH}
        />
      }
      label={t("HOME.STORIES.MASTERCLASS.CTA")}
      onOpen={open}
    >
      <Stack gap={24}>
        <ContentTags {...content} />
        <SlideTitle>{title}</SlideTitle>
      </Stack>
      {children}
    </StorySlide>
  )
}

/** Introduces the speaker. */
export const MasterclassStory1 = (props: MasterclassSlideProps) => {
  const { id, title, readingTime, authors } = props.content.item
  // Loaded for the next slide.
  useMasterclassDetailQuery(id)
  // One speaker is shown even if there are several. Without a name the whole summary card is left
  // out, play button included, while a missing image or job just becomes an empty text.
  const expert = authors?.[0]
  // The play button is decoration: it ignores touches, is hidden from screen readers and has a
  // tabIndex of -1, so opening stays with the slide itself. It lies outside TiltedCards, hence
  // isn't a child of what that component lays out.
  return (
    <BaseStory {...props}>
      <Stack gap={40}>
        {readingTime ? (
          <SlideChip>
            <Icon name="schedule" color="accentPrimary" />
            <Text font="bodyMdBold" color="accentPrimary">
              {readingTime}
            </Text>
          </SlideChip>
        ) : null}
        {expert?.name ? (
          <Stack>
            <TiltedCards colorUp="accentTertiaryContrast">
              <MasterClassSummaryCardUI
                title={title}
                expertName={expert.name}
                expertImage={expert.image?.url ?? ""}
                expertJob={expert.description ?? ""}
                disableAnimation
              />
            </TiltedCards>
            <Stack position="absolute" top={-32} right={-8} aria-hidden pointerEvents="none">
              <IconButton name="play_arrow_fill" variant="accent" size="lg" tabIndex={-1} />
            </Stack>
          </Stack>
        ) : null}
      </Stack>
    </BaseStory>
  )
}

/**
 * Used both to cut the list and to count the rest, so the two always add up to the total.
 */
const SHOWN_EPISODES = 3

/** Lists the episodes. */
export const MasterclassStory2 = (props: MasterclassSlideProps) => {
  const { t } = useTranslation()
  // Until the details arrive, or if they fail to load, the list is empty and the slide shows its
  // frame alone.
  const tracks = useMasterclassDetailQuery(props.content.item.id).data?.tracks ?? []
  // With 5 tracks, 3 are listed and 2 are announced as more. With 3 or fewer this is zero or
  // negative, as with 0 - 3 = -3 while loading, and the last card is left out.
  const others = tracks.length - SHOWN_EPISODES
  return (
    <BaseStory {...props}>
      <Stack gap={12}>
        {tracks.slice(0, SHOWN_EPISODES).map(({ id, title, order, duration, durationSec }) => (
          <StepItem
            key={id}
            title={title}
            trackNumber={order}
            duration={duration}
            durationSec={durationSec}
          />
        ))}
        {others > 0 && (
          <Card padding={16}>
            <Text font="bodyLgBold" align="center">
              {t("HOME.STORIES.MASTERCLASS.MORE", { count: others })}
            </Text>
          </Card>
        )}
      </Stack>
    </BaseStory>
  )
}
