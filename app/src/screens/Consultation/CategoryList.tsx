/*
 * Lists consultation categories in a card, one pressable row each. A row only reports that it was
 * pressed; the list binds the category to the callback, so the parent receives the whole object
 * and not just an id.
 */
import { Fragment } from "react"

import type { ConsultationCategory } from "@/api/consultations"
import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Image } from "@/design/Image"
import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

/**
 * Sizes both the round frame and the picture in it, so the picture fills the circle. Without an
 * image the coloured circle remains and keeps the texts of all rows aligned.
 */
const IMAGE_SIZE = 56

interface CategoryRowProps {
  category: ConsultationCategory
  onPress: () => void
}

const CategoryRow = ({ category: { id, name, description, image }, onPress }: CategoryRowProps) => (
  <Pressable
    feedback="opacity"
    role="button"
    testID={`category${id}`}
    direction="row"
    align="center"
    gap={16}
    padding={16}
    onPress={onPress}
  >
    <Stack
      radius="round"
      overflow="hidden"
      color="secondary"
      width={IMAGE_SIZE}
      height={IMAGE_SIZE}
    >
      {image && <Image source={image} alt="" size={IMAGE_SIZE} contentFit="cover" />}
    </Stack>
    <Stack grow>
      <Text font="h4">{name}</Text>
      <Text font="bodySm" numberOfLines={1}>
        {description}
      </Text>
    </Stack>
    <Icon name="chevron_right" />
  </Pressable>
)

interface CategoryListProps {
  categories: ConsultationCategory[]
  onCategoryPress: (category: ConsultationCategory) => void
}

/**
 * The dividing line goes before each row but the first, so three categories get two lines. An
 * empty list leaves an empty card.
 */
export const CategoryList = ({ categories, onCategoryPress }: CategoryListProps) => (
  <Card>
    {categories.map((category, index) => (
      <Fragment key={category.id}>
        {index > 0 && <Stack color="secondary" height={1} />}
        <CategoryRow category={category} onPress={() => onCategoryPress(category)} />
      </Fragment>
    ))}
  </Card>
)
