/*
 * Draws the picture of a content item by looking up a component for its type and handing it all
 * the props. Each variant uses the props it needs and builds on Box, which centres, clips and
 * colours what it holds. Variants with a picture get its address from getAddress, which evens out
 * the forms a thumbnail can have. The only state shared between thumbnails is the accent that the
 * next masterclass will take.
 */
import { type ReactNode, useState } from "react"
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native"

import {
  type ContentCardData,
  getBestImageOf,
  type LabelledPicture,
} from "@/api/content/contentCards"
import type { SurfaceColor } from "@/design/colors"
import { Icon } from "@/design/Icon/Icon"
import { Image } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { Tag } from "@/design/Tag"
import { Text } from "@/design/Text"
import type { AccentName } from "@/design/tokens"
import { ContentType } from "@/domain/contentKinds"

import { guideTheme, isGuideTheme } from "./accents"
import { Doodle } from "./Doodle"

const DRAWING_SIZE = 72

/**
 * One type serves all variants, so a prop may have no effect: accent and the doodle props count
 * only for articles and folders, title and size only for guides.
 */
export interface ContentCardThumbnailProps
  extends Pick<ContentCardData, "type" | "thumbnail" | "theme"> {
  title?: string
  size?: "md" | "sm"
  accent?: AccentName
  /** Chooses the line drawing over a picture; none without one. */
  doodleSeed?: number
  doodleSize?: number
  style?: StyleProp<ViewStyle>
}

type Thumbnail = ContentCardData["thumbnail"]

/**
 * The test for null is needed because typeof null is also "object", and the in operator throws on
 * null. Plain strings are stopped by the typeof test for the same reason.
 */
const isLabelled = (thumbnail: Thumbnail): thumbnail is LabelledPicture =>
  typeof thumbnail === "object" && thumbnail !== null && "image" in thumbnail

/**
 * The last step turns an empty or null address into undefined, so Image is given no source at all.
 */
const getAddress = (thumbnail: Thumbnail) =>
  (isLabelled(thumbnail) ? thumbnail.image : getBestImageOf(thumbnail, "medium")) || undefined

/**
 * Clipping is what shapes the disc, which reaches past the frame: in a box of 100 by 100 it is 125
 * wide and high, starts at 30 from the top and ends at 155, and only the part inside is seen.
 */
const Box = ({
  accent,
  color = "accentSecondary",
  style,
  children,
}: {
  accent?: AccentName
  color?: SurfaceColor
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}) => (
  <Stack
    grow
    align="center"
    justify="center"
    overflow="hidden"
    accentScope={accent}
    color={color}
    style={style}
  >
    {children}
  </Stack>
)

const Disc = ({ color, accent }: { color: SurfaceColor; accent?: AccentName }) => (
  <Stack accent={accent} color={color} radius="round" style={styles.disc} />
)

const Picture = ({ source, isWhole }: { source?: string; isWhole?: boolean }) => (
  <Image
    source={source}
    contentFit={isWhole ? "contain" : "cover"}
    transition={200}
    style={StyleSheet.absoluteFill}
  />
)

const Drawing = ({ source }: { source?: string }) => (
  <Image source={source} size={DRAWING_SIZE} contentFit="contain" />
)

/**
 * The doodle comes after the picture so that it is drawn over it. A seed of 0 counts as no seed,
 * because only its truth is tested.
 */
const ThumbnailImage = ({
  thumbnail,
  accent,
  doodleSeed,
  doodleSize,
  style,
}: ContentCardThumbnailProps) => (
  <Box accent={accent} color="accentTertiary" style={style}>
    <Picture source={getAddress(thumbnail)} />
    {doodleSeed ? <Doodle seed={doodleSeed} size={doodleSize} style={styles.doodle} /> : null}
  </Box>
)

const ThumbnailGuide = ({ title, theme, size, style }: ContentCardThumbnailProps) => {
  // A missing or unknown theme takes the colours of theme1, so this lookup always finds an entry.
  const { background, accent } = guideTheme[isGuideTheme(theme) ? theme : "theme1"].thumbnail
  return (
    <Box color={background} style={style}>
      <Disc color={accent} />
      <Text
        font="h4"
        align="center"
        numberOfLines={4}
        adjustsFontSizeToFit={size === "sm"}
        minimumFontScale={0.75}
        style={{ margin: 4 }}
      >
        {title}
      </Text>
    </Box>
  )
}

/**
 * Lives outside the components, so it lasts from one screen to the next. Colours follow the order
 * in which thumbnails begin, not their place in a list: the first takes lilac, the second
 * mandarin, the third lilac.
 */
let nextMasterclassAccent: AccentName = "lilac"

/** Masterclasses in a row change their colour, and each keeps the one it began with. */
const takeMasterclassAccent = () => {
  const accent = nextMasterclassAccent
  nextMasterclassAccent = accent === "lilac" ? "mandarin" : "lilac"
  return accent
}

const ThumbnailMC = ({ thumbnail, style }: ContentCardThumbnailProps) => {
  // The function is passed without being called, so React runs it for the first state only. Called
  // in the render, it would turn the shared colour over each time and upset the alternation.
  const [accent] = useState(takeMasterclassAccent)
  return (
    <Box accent={accent} style={style}>
      <Disc color="accentPrimary" />
      <Picture isWhole source={getAddress(thumbnail)} />
    </Box>
  )
}

const ThumbnailVideo = ({ thumbnail, style }: ContentCardThumbnailProps) => (
  <Box color="accentTertiary" style={style}>
    <Picture source={getAddress(thumbnail)} />
    <Stack color="overlay" radius="round" padding={6}>
      <Icon name="play_arrow_fill" color="primaryInverse" />
    </Stack>
  </Box>
)

const ThumbnailDailyTip = ({ style }: ContentCardThumbnailProps) => (
  <Box accent="lilac" style={style}>
    <Icon name="custom:hand_heart_alt" size={DRAWING_SIZE} color="accentPrimary" />
  </Box>
)

const ThumbnailWeeklyTip = ({ thumbnail, style }: ContentCardThumbnailProps) => {
  // Only a labelled picture carries the text of the tag; for any other form the tag is left out.
  const type = isLabelled(thumbnail) ? thumbnail.type : undefined
  return (
    <Box accent="mandarin" style={style}>
      <Drawing source={getAddress(thumbnail)} />
      {type ? (
        <Stack.Absolute top={4} left={4}>
          <Tag size="sm" label={type} numberOfLines={1} />
        </Stack.Absolute>
      ) : null}
    </Box>
  )
}

const ThumbnailFertiTip = ({ thumbnail, style }: ContentCardThumbnailProps) => (
  <Box accent="lilac" style={style}>
    <Drawing source={getAddress(thumbnail)} />
  </Box>
)

/**
 * The lookup by type has no fallback, so a new content type that is shown as a card needs an entry
 * here.
 */
const THUMBNAILS = {
  [ContentType.article]: ThumbnailImage,
  [ContentType.folder]: ThumbnailImage,
  [ContentType.guide]: ThumbnailGuide,
  [ContentType.masterclass]: ThumbnailMC,
  [ContentType.video]: ThumbnailVideo,
  [ContentType.dailyTip]: ThumbnailDailyTip,
  [ContentType.weeklyTip]: ThumbnailWeeklyTip,
  [ContentType.fertiTip]: ThumbnailFertiTip,
}

/** The picture of a content item; it fills its box. The title beside it says the same in words. */
export const ContentCardThumbnail = (props: ContentCardThumbnailProps) => {
  // The entries are made once, so an item keeps its component between renders, and with it the
  // accent held in state.
  const Thumbnail = THUMBNAILS[props.type]
  return <Thumbnail {...props} />
}

const styles = StyleSheet.create({
  disc: { position: "absolute", top: "30%", left: "-5%", height: "125%", aspectRatio: 1 },
  // Faces stand in the middle and below.
  doodle: { position: "absolute", left: 8, top: 8 },
})
