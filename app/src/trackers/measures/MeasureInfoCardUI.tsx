/*
 * Draws a card with an optional date and one row for each stat, made of a picture and lines of a
 * label with its value. It is given finished texts and holds no state.
 */
import type { StyleProp, ViewStyle } from "react-native"

import { Card } from "@/design/Card"
import { Image, type ImageSource } from "@/design/Image"
import { Pictogram, type PictogramProps } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

const PICTURE_SIZE = 40

export type MeasurePicture = {
  /** Shown instead of the pictogram. */
  image?: ImageSource
  pictogram?: PictogramProps
}

/**
 * Labels serve as React keys: they must differ within one stat, and the first label must differ
 * between the stats of a card.
 */
export type MeasureStat = MeasurePicture & { info: { label: string; value: string | number }[] }

type MeasureInfoCardUIProps = {
  dateLabel?: string
  stats: MeasureStat[]
  style?: StyleProp<ViewStyle>
}

/**
 * The size is set after the spread, so one given with the pictogram has no effect. Without any
 * picture, the texts move to the start of the row.
 */
export const StatPicture = ({ image, pictogram }: MeasurePicture) => {
  if (image) return <Image source={image} size={PICTURE_SIZE} />
  return pictogram ? <Pictogram {...pictogram} size={PICTURE_SIZE} /> : null
}

/**
 * Labels may end in a space or not; it is trimmed so that exactly one space stands before the
 * value.
 */
export const MeasureInfoCardUI = ({ dateLabel, stats, style }: MeasureInfoCardUIProps) => (
  <Card padding={16} gap={16} style={style}>
    {dateLabel ? <Text font="bodyMdBold">{dateLabel}</Text> : null}
    {stats.map(stat => (
      <Stack.Row key={stat.info[0]?.label} align="center" gap={16}>
        <StatPicture {...stat} />
        <Stack grow gap={4}>
          {stat.info.map(({ label, value }) => (
            <Text key={label}>
              {label.trimEnd()} <Text font="bodyMdBold">{value}</Text>
            </Text>
          ))}
        </Stack>
      </Stack.Row>
    ))}
  </Card>
)
