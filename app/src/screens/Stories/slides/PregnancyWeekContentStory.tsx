/*
 * Tells an expectant family how big the baby is this week, with a comparison as the title, the
 * measures below it and a picture of the model in a circle. The week in the content selects the
 * comparison and the model picture, so both speak of the same week. Opening the slide leads to the
 * pregnancy progression screen.
 */
import { useTranslation } from "react-i18next"

import { Image } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens, DEVICE_CONSTANTS } from "@/design/tokens"
import { inHome, toRoute } from "@/navigation/destinations"
import { navigate } from "@/navigation/navigate"
import { HOME_STACK } from "@/navigation/routes"

import { getPregnancyModelPicture } from "../../Home/PregnancyCard"
import {
  getPregnancyWeekComparisonToDisplay,
  getSizeComparison,
  usePregnancyWeekComparison,
} from "../../Pregnancy/weekComparison"
import type { StoryContents } from "../feed/storyItems"
import {
  type SlideActions,
  SlideChip,
  SlideIcon,
  SlideTags,
  SlideTitle,
  StorySlide,
} from "../kit/StorySlide"
import { StoryTag } from "../kit/StoryTag"

/**
 * Side of the round backdrop and of the picture within it, which must match for the picture to
 * fill the circle. A window 400 wide gives 264, and the shift to the right, 0.15 of that, is 39.6.
 */
const SIZE = 0.66 * DEVICE_CONSTANTS.WINDOW_WIDTH
/**
 * The circle's fill joins an accent and an opacity as strings, so the accent has to stay a colour
 * that can take such a suffix.
 */
const { accent, primitives } = colorTokens

/**
 * Renders nothing for a missing or empty value, label included, so that no label stands without
 * its number. The value is nested in the outer Text to run on in the same line.
 */
const Measure = ({ label, value }: { label: string; value?: string | null }) =>
  value ? (
    <Text color="accentPrimary">
      {label}
      <Text font="bodyMdBold" color="accentPrimary">
        {value}
      </Text>
    </Text>
  ) : null

export const PregnancyWeekContentStory = ({
  content,
  ...actions
}: SlideActions & { content: StoryContents["pregnancyWeekContent"] }) => {
  const { t } = useTranslation()
  const { amenorrheaWeek, height, weight } = content
  const { comparison } = usePregnancyWeekComparison()
  // Both results are used: the description becomes the title, and the picture, if it has a url,
  // lies over the upper right of the circle.
  const { description, picture } = getSizeComparison(
    content,
    getPregnancyWeekComparisonToDisplay({ amenorrheaWeeks: amenorrheaWeek, comparison }),
  )
  // The chip needs its own check besides the one in Measure: with neither height nor weight, two
  // empty measures would still leave an empty chip. With one of them, the chip holds that one
  // alone.
  return (
    <StorySlide
      {...actions}
      accent="sea"
      background={<SlideIcon name="custom:pregnancy" share={1.6} left={0.35} bottom={0} />}
      label={t("HOME.STORIES.PREGNANCY_WEEK_CONTENT.CTA")}
      onOpen={() => navigate(...toRoute(inHome(HOME_STACK.PREGNANCY_PROGRESSION_SCREEN, {})))}
    >
      <Stack gap={24}>
        <SlideTags>
          <StoryTag label={t("HOME.STORIES.GLOBAL.TARGET.PREGNANCY")} />
          <StoryTag label={t("HOME.STORIES.GLOBAL.DURATION.TODAY")} />
        </SlideTags>
        <SlideTitle>{description}</SlideTitle>
        {height || weight ? (
          <SlideChip gap={16}>
            <Measure label={t("PREGNANCY_PROGRESSION.HEIGHT")} value={height} />
            <Measure label={t("PREGNANCY_PROGRESSION.WEIGHT")} value={weight} />
          </SlideChip>
        ) : null}
      </Stack>
      <Stack alignSelf="center" left={0.15 * SIZE} aria-hidden>
        <Stack
          radius="round"
          width={SIZE}
          height={SIZE}
          color={`${accent.sea.tertiary}${primitives.opacity[30]}`}
        >
          <Image source={getPregnancyModelPicture(amenorrheaWeek)} size={SIZE} />
        </Stack>
        {picture?.url ? (
          <Image
            source={picture.url}
            size={48}
            contentFit="contain"
            style={{ position: "absolute", top: 40, right: 40 }}
          />
        ) : null}
      </Stack>
    </StorySlide>
  )
}
