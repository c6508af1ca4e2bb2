/*
 * Lists a chapter's contents under its title and draws a line down through their icons. A dashed
 * line joins the lessons, and a solid one covers it as far as the last content that is done. Both
 * are computed from fixed row measures rather than from the layout, so the constants here have to
 * agree with the rows of SessionContent.
 */
import { useMemo } from "react"
import { StyleSheet, View } from "react-native"

import type { TherapyChapter } from "@/api/therapyRecords"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import { Line, Svg } from "@/platform/media/svg"

import { getContentState, getLastDoneIndex } from "./chapterProgress"
import { DASHED_LINE_WIDTH, ICON_CONTAINER_SIZE, SessionContent } from "./SessionContent"

export const CHAPTER_CONTENT_GAP = 16
/**
 * Has to match the minimum height of a SessionContent row.
 */
const ROW_HEIGHT = 40
/**
 * From the middle of one row to the middle of the next: 40 + 16 = 56.
 */
const PITCH = ROW_HEIGHT + CHAPTER_CONTENT_GAP

const DashedLine = ({ length }: { length: number }) => (
  <View style={styles.line}>
    <Svg width={ICON_CONTAINER_SIZE} height={length}>
      <Line
        x1={ICON_CONTAINER_SIZE / 2}
        x2={ICON_CONTAINER_SIZE / 2}
        y1={0}
        y2={length}
        stroke={colorTokens.content.subtle}
        strokeWidth={DASHED_LINE_WIDTH}
        strokeDasharray="2 6"
        strokeDashoffset={5}
        strokeLinecap="round"
      />
    </Svg>
  </View>
)

/**
 * The dashed line counts the lessons from the top, so the exercises have to stand after them. With
 * 5 contents, 2 of them exercises, it is (5 - 2 - 1) * 56 = 112 long and joins three icons. A
 * chapter of exercises only would give -1, which is raised to 0. The solid line needs an index
 * above 0, since a single icon has nothing to be joined to.
 */
interface ProgressLinesProps {
  lastDoneIndex: number
  totalContents: number
  activityContentCount: number
}

/** Joins the lessons, and those that are done more strongly. */
const ProgressLines = ({
  lastDoneIndex,
  totalContents,
  activityContentCount,
}: ProgressLinesProps) => (
  <View aria-hidden style={StyleSheet.absoluteFill}>
    <DashedLine length={Math.max(0, totalContents - activityContentCount - 1) * PITCH} />
    {lastDoneIndex > 0 && <View style={[styles.solid, { height: lastDoneIndex * PITCH }]} />}
  </View>
)

type ChapterProps = Pick<TherapyChapter, "title" | "content"> & {
  disabled?: boolean
  onContentPress?: (index: number) => void
}

export const Chapter = ({ title, content, disabled, onContentPress }: ChapterProps) => {
  const lastDoneIndex = useMemo(() => getLastDoneIndex(content), [content])
  return (
    <Stack gap={CHAPTER_CONTENT_GAP}>
      <Text font="h4" role="heading">
        {title}
      </Text>
      <Stack gap={CHAPTER_CONTENT_GAP}>
        <ProgressLines
          lastDoneIndex={lastDoneIndex}
          totalContents={content.length}
          activityContentCount={content.filter(({ isTraining }) => isTraining).length}
        />
        {content.map(({ type, title: name, isTraining, done, order }, index) => (
          <SessionContent
            key={order}
            type={type}
            title={name}
            isTraining={isTraining}
            state={getContentState(done, index, lastDoneIndex)}
            disabled={disabled}
            onPress={onContentPress && (() => onContentPress(index))}
          />
        ))}
      </Stack>
    </Stack>
  )
}

/**
 * Both lines begin at 20, the middle of the first row. The solid one is centred on the icons by
 * hand, at (32 - 1.5) / 2 = 15.25; the dashed one is centred inside its drawing, which is as wide
 * as an icon.
 */
const styles = StyleSheet.create({
  line: { position: "absolute", top: ROW_HEIGHT / 2, left: 0 },
  solid: {
    position: "absolute",
    top: ROW_HEIGHT / 2,
    left: (ICON_CONTAINER_SIZE - DASHED_LINE_WIDTH) / 2,
    width: DASHED_LINE_WIDTH,
    backgroundColor: colorTokens.accent.mandarin.primary,
  },
})
