/*
 * Draws a food at a given size, so that callers needn't check whether it has an image.
 */
import type { Food } from "@/api/foods"
import { Image } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

interface FoodPictureProps {
  food: Pick<Food, "name" | "image">
  /**
   * Side of the picture or the disc. The letter takes the h3 font below 48, so 40 gives h3 and 48
   * gives h1.
   */
  size: number
}

/** The food's picture, or its first letter where there is none. */
export const FoodPicture = ({ food, size }: FoodPictureProps) =>
  food.image ? (
    <Image source={food.image} size={size} contentFit="contain" />
  ) : (
    <Stack
      aria-hidden
      width={size}
      height={size}
      radius="round"
      align="center"
      justify="center"
      accent="mandarin"
      color="accentTertiary"
    >
      <Text font={size < 48 ? "h3" : "h1"} allowFontScaling={false}>
        {[...food.name][0]?.toUpperCase()}
      </Text>
    </Stack>
  )
