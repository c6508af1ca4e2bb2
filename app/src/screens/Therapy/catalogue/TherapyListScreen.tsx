/*
 * Lays out the scrolling catalogue: the title bar, the row of programmes, the cards of what is
 * included, and the questions with their answers. The questions come from the translations, so
 * their number and order are set there and not in the code.
 */
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { NavBar } from "@/design/bars/NavBar"
import { useMarginBottom } from "@/design/ScreenFrame"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { IncludedCards } from "../landing/IncludedCards"
import { QuestionCard } from "../landing/QuestionCard"
import { TherapyList } from "./TherapyList"

/**
 * The record's keys serve only as React keys; Q and A hold the texts.
 */
type Questions = Record<string, { Q: string; A: string }>

const TherapyListScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "THERAPY.LIST" })
  const { top } = useSafeAreaInsets()
  const paddingBottom = useMarginBottom(24)
  // returnObjects brings back the whole subtree instead of a string. The cast checks nothing, so
  // every entry in the translations has to keep its Q and A.
  const questions = t("FAQ.QUESTIONS", { returnObjects: true }) as Questions
  return (
    <Stack.Scroll grow paddingTop={top + 24} paddingBottom={paddingBottom} gap={32}>
      <NavBar title={t("TITLE")} style={{ marginHorizontal: 16 }} />
      <TherapyList />
      <Stack gap={16} paddingHorizontal={16}>
        <Text font="h2" role="heading">
          {t("INCLUDED")}
        </Text>
        <IncludedCards />
      </Stack>
      <Stack gap={16} paddingHorizontal={16}>
        <Text font="h2" role="heading">
          {t("FAQ.TITLE")}
        </Text>
        {Object.entries(questions).map(([key, { Q, A }]) => (
          <QuestionCard key={key} variant="background" question={Q} answer={A} />
        ))}
      </Stack>
    </Stack.Scroll>
  )
}

export default TherapyListScreen
