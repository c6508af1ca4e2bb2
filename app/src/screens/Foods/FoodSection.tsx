import type { ReactNode } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { SectionTitle } from "@/trackers/home/SectionTitle"

import { FoodRow } from "./FoodRow"
import type { TastedFood } from "./foodLists"

interface FoodSectionProps {
  /** The key below which the title and the text for an empty list stand. */
  texts: string
  foods: readonly TastedFood[]
  childId: number
  /** Between the title and the foods. */
  children?: ReactNode
  onSeeAll: () => void
}

/** Foods that the child hasn't tasted, with a link to all of them. */
export const FoodSection = ({ texts, foods, childId, children, onSeeAll }: FoodSectionProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FOOD_DIVERSIFICATION.HOME" })
  const isEmpty = !foods.length
  return (
    <Stack gap={16}>
      <SectionTitle>{t(`${texts}.TITLE`)}</SectionTitle>
      {isEmpty ? (
        <Text align="center" color="secondary">
          {t(`${texts}.EMPTY.DESC`)}
        </Text>
      ) : (
        <>
          {children}
          <FoodRow foods={foods} childId={childId} />
        </>
      )}
      <Button
        variant="ghost"
        label={t(isEmpty ? `${texts}.EMPTY.CTA` : "CTA_SEE_ALL")}
        onPress={onSeeAll}
      />
    </Stack>
  )
}
