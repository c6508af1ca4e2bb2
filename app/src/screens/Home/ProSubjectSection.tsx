import { memo } from "react"
import { useTranslation } from "react-i18next"

import { useCheckIfPregnant } from "@/api/content/categories"
import { useIsAfterLoss } from "@/store/slices/user"

import { ProSubjectSection as GuideRow } from "../Explore/ProSubjectSection"
import { useGuides } from "../Explore/useGuides"
import { HomeSection, type SectionProps } from "./HomeSection"

/** The catalogues that experts wrote; during a pregnancy its questions come first. */
export const ProSubjectSection = memo(({ style }: SectionProps) => {
  const { t } = useTranslation()
  const isAfterLoss = useIsAfterLoss()
  // "Can I?" is about what is safe in a pregnancy.
  const guides = useGuides().filter(({ type }) => !(isAfterLoss && type === "canI"))
  const isPregnant = useCheckIfPregnant()
  if (!guides.length) return null
  return (
    <HomeSection title={t("HOME.PRO_SUBJECT.TITLE")} style={style}>
      <GuideRow
        guides={isPregnant ? [...guides].reverse() : guides}
        paddingHorizontal={0}
        marginBottom={0}
      />
    </HomeSection>
  )
})
