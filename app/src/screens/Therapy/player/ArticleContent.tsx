/*
 * Shows an article of a session as one scrolling page: a cover band, the title, the first expert's
 * name and the text. The close button is laid over the scroll view.
 */
import { StyleSheet } from "react-native"

import type { TherapyContent } from "@/api/therapyRecords"
import { ReadingText } from "@/content/reading/ReadingText"
import { Image } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { CloseButton } from "./CloseButton"

/**
 * Shared by the other kinds of page in the player, which place their close button from the same
 * inset.
 */
export interface PageProps {
  /** The inset at the top of the screen. */
  top: number
  onBackPress: () => void
}

type ArticleContentProps = PageProps &
  Pick<TherapyContent, "title" | "cover" | "content" | "experts">

/**
 * The band grows by the inset, so 200 of it remain below the status area; without a cover it stays
 * as a plain coloured strip. Name and text are each left out when there is none.
 */
export const ArticleContent = ({
  top,
  onBackPress,
  title,
  cover,
  content,
  experts,
}: ArticleContentProps) => (
  <>
    <Stack.Scroll grow>
      <Stack height={200 + top} color="accentTertiary" style={styles.band}>
        {cover && <Image source={cover} contentFit="cover" style={StyleSheet.absoluteFill} />}
      </Stack>
      <Stack padding={24} gap={8}>
        <Text font="h1" role="heading">
          {title}
        </Text>
        {experts?.[0] && (
          <Text font="bodyLg" color="accentPrimary">
            {experts[0].name}
          </Text>
        )}
        {content ? <ReadingText content={content} /> : null}
      </Stack>
    </Stack.Scroll>
    {/* Above the text, so that it stays within reach. */}
    <CloseButton top={top + 16} onPress={onBackPress} />
  </>
)

/**
 * Without the clipping, the cover, which fills the band absolutely, would run over the rounded
 * corners.
 */
const styles = StyleSheet.create({
  band: { overflow: "hidden", borderBottomLeftRadius: 16, borderBottomRightRadius: 16 },
})
