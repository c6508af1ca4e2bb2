/*
 * Lays out the three steps as rows, each with a numbered marker and connecting line on the left
 * and a collapsible card on the right. Accent, text and tool of a step come from one table, joined
 * with the content that useParentOfferContent loads. The current step is opened at the start, and
 * the last one ends in a dashed line. The tools can be used before the content has arrived.
 */
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import { ContentCardSmall } from "@/content/cards/ContentCard"
import { Collapsable, type CollapsableProps } from "@/design/Collapsible"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { type AccentName, borderRadius, colorTokens } from "@/design/tokens"
import { Line, Svg } from "@/platform/media/svg"

import { CONTRACTION_TOOL } from "../Contractions/register"
import { FEED_TOOL } from "../Feeding/register"
import { SLEEP_TOOL } from "../Sleep/register"
import { ToolRow } from "../Tools/ToolRow"

import type { ParentOfferStep } from "./parentOfferRules"
import { useParentOfferContent } from "./useParentOfferContent"

/**
 * Shared by the marker's ring, the connecting lines and the card's border, so that they look
 * equally thick.
 */
const BORDER_WIDTH = 1.5
const MARKER_SIZE = 32
/**
 * The drawing needs a fixed length, although the height of a row varies. Together with the marker
 * it covers a row of up to 32 + 300 = 332.
 */
const LONGEST_LINE = 300

/**
 * The drawing is positioned absolutely, so its 300 don't stretch the row, and the parent cuts off
 * what is too long. The line runs at x = 32 / 2 = 16, the middle of the marker.
 */
const DashedLine = ({ color }: { color: string }) => (
  <Stack grow overflow="hidden">
    <Svg width={MARKER_SIZE} height={LONGEST_LINE} style={{ position: "absolute" }}>
      <Line
        x1={MARKER_SIZE / 2}
        x2={MARKER_SIZE / 2}
        y1={6}
        y2={LONGEST_LINE}
        stroke={color}
        strokeWidth={BORDER_WIDTH}
        strokeDasharray="6 6"
        strokeLinecap="round"
      />
    </Svg>
  </Stack>
)

type TimelineItemProps = { accent: AccentName; step: ParentOfferStep; dashed: boolean }

/**
 * The marker has a fixed height, and the line grows into what is left below it. Opening the card
 * beside it can therefore lengthen the line.
 */
const TimelineItem = ({ accent, step, dashed }: TimelineItemProps) => {
  const { primary } = colorTokens.accent[accent]
  return (
    <Stack width={MARKER_SIZE}>
      <Stack
        height={MARKER_SIZE}
        radius="round"
        accent={accent}
        color="accentTertiary"
        borderColor="accentPrimary"
        borderWidth={BORDER_WIDTH}
        align="center"
        justify="center"
      >
        <Text font="h4">{step}</Text>
      </Stack>
      {dashed ? (
        <DashedLine color={primary} />
      ) : (
        <Stack grow alignSelf="center" width={BORDER_WIDTH} style={{ backgroundColor: primary }} />
      )}
    </Stack>
  )
}

/**
 * Header is left out because it is built here from title and subtitle.
 */
type AccentCollapsableProps = Omit<CollapsableProps, "Header"> & {
  accent: AccentName
  title: string
  subtitle: string
}

/**
 * The caller's props are spread first, so the header and content styles set here win over them.
 * The style is the opposite case: it is merged last, so a caller can add to the frame or override
 * it.
 */
const AccentCollapsable = ({
  accent,
  title,
  subtitle,
  style,
  ...props
}: AccentCollapsableProps) => (
  <Collapsable
    {...props}
    Header={
      <Stack grow gap={2}>
        <Text font="h4">{title}</Text>
        <Text font="bodySm" color="secondaryOnAccent">
          {subtitle}
        </Text>
      </Stack>
    }
    headerStyle={{ alignItems: "flex-start" }}
    contentContainerStyle={{ gap: 12, paddingTop: 12 }}
    style={[
      {
        padding: 16,
        borderRadius: borderRadius.xl,
        borderWidth: BORDER_WIDTH,
        borderColor: colorTokens.accent[accent].primary,
        backgroundColor: colorTokens.accent[accent].tertiary,
      },
      style,
    ]}
  />
)

/**
 * The step here is the family's current one, and not a limit on what is shown.
 */
type ParentOfferTimelineProps = { step: ParentOfferStep; style?: StyleProp<ViewStyle> }

/** The steps from preparing for birth to being back home, each with a text and a tool. */
export const ParentOfferTimeline = ({ step: currentStep, style }: ParentOfferTimelineProps) => {
  // The step's number is part of the key: step 2 reads its title from STEPS.2.TITLE.
  const { t } = useTranslation("translation", {
    keyPrefix: "PARENT_OFFER.LANDING.SECTIONS.TIMELINE.STEPS",
  })
  const { step1, step2, step3 } = useParentOfferContent()
  // The const assertion keeps the steps as 1, 2 and 3 instead of number, as ParentOfferStep
  // demands.
  const steps = [
    { step: 1, accent: "lilac", content: step1, tool: CONTRACTION_TOOL },
    { step: 2, accent: "mandarin", content: step2, tool: FEED_TOOL },
    { step: 3, accent: "mandarin", content: step3, tool: SLEEP_TOOL },
  ] as const

  // The space of 16 between steps is a margin of the card, not a gap of the outer stack. It thus
  // counts towards the height of the row, where the line can fill it. The last row needs none.
  return (
    <Stack style={style}>
      {steps.map(({ step, accent, content, tool }) => (
        <Stack.Row key={step} gap={8}>
          <TimelineItem accent={accent} step={step} dashed={step === 3} />
          <AccentCollapsable
            accent={accent}
            title={t(`${step}.TITLE`)}
            subtitle={t(`${step}.DESCRIPTION`)}
            mountOpened={step === currentStep}
            style={{ flex: 1, marginBottom: step === 3 ? 0 : 16 }}
          >
            {content && <ContentCardSmall {...content} />}
            <ToolRow tool={tool} />
          </AccentCollapsable>
        </Stack.Row>
      ))}
    </Stack>
  )
}
