/*
 * Shows a month's picture with buttons to share and to delete it. Deleting takes two steps: the
 * button only opens the question, and its confirmation starts the request. The question closes
 * when the request has ended, whether it succeeded or failed, and its buttons are held back until
 * then.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"
import { StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { type BellyImage, useDeleteBellyImage } from "@/api/bellyImages"
import { Card } from "@/design/Card"
import { IconButton } from "@/design/IconButton"
import { Image } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { DeletePictureModal } from "./DeletePictureModal"
import { useSharePicture } from "./useSharePicture"

/**
 * Stands in until the picture has loaded and its real size is known: 1200 by 1600 then gives 0.75.
 * The style sets a width but no height, so the height depends on a ratio from the start.
 */
const FIRST_RATIO = 16 / 9

/** A month's picture, to share or to delete. */
export const PictureTab = ({ picture }: { picture: BellyImage }) => {
  const { t } = useTranslation()
  const { bottom } = useSafeAreaInsets()
  // `MonthTab` uses the picture's id as key, so another picture starts again with the first ratio
  // and a closed question.
  const [aspectRatio, setAspectRatio] = useState(FIRST_RATIO)
  const [isAsking, setIsAsking] = useState(false)
  const { share, isSharing } = useSharePicture(picture)
  const { mutate: remove, isPending } = useDeleteBellyImage()
  const title = t("BELLY.MONTH", { month: picture.month })

  return (
    <Stack style={styles.tab} paddingBottom={bottom + 24}>
      <Card radius="sm" padding={12} gap={12} style={styles.card}>
        <Image
          source={picture.url}
          alt={title}
          contentFit="cover"
          onLoad={({ source: { width, height } }) => setAspectRatio(width / height)}
          style={[styles.picture, { aspectRatio }]}
        />
        <Text font="h3" align="center">
          {title}
        </Text>
      </Card>
      <Stack.Row justify="center" gap={24}>
        <IconButton
          name="share"
          variant="secondary"
          size="lm"
          accessibilityLabel={t("COMMON.SHARE")}
          isLoading={isSharing}
          onPress={share}
        />
        <IconButton
          name="delete"
          variant="secondary"
          size="lm"
          accessibilityLabel={t("BELLY.DELETION.MODAL.CTA")}
          onPress={() => setIsAsking(true)}
        />
      </Stack.Row>
      <DeletePictureModal
        isVisible={isAsking}
        isSubmitting={isPending}
        onPress={() => remove(picture.id, { onSettled: () => setIsAsking(false) })}
        onClose={() => setIsAsking(false)}
      />
    </Stack>
  )
}

/**
 * Card and picture both have to be able to shrink, as the card can't get smaller than a rigid
 * picture without it overflowing. With `cover`, a picture that had to shrink is cropped and not
 * distorted.
 */
const styles = StyleSheet.create({
  tab: { flex: 1, gap: 24, paddingHorizontal: 32 },
  // A tall picture leaves room for the buttons.
  card: { flexShrink: 1 },
  picture: { width: "100%", flexShrink: 1 },
})
