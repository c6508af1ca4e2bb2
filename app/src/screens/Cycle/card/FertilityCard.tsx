/*
 * Shows the card of a cycle together with the sheet for adding to it. FertilityCard gathers the
 * preferences, the pregnancy, the route and the line for today, and FertilityCardUI only draws
 * what it is given. The add button calls the function from useAddFertility, which opens the sheet
 * through the state that both share, or shows a message during the user's own pregnancy.
 */
import { useRoute } from "@react-navigation/native"
import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import { useCyclePreferences } from "@/api/cyclePreferences"
import { Button } from "@/design/Button"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import type { CycleData, CyclePreferences } from "@/domain/cycle"
import { getMainCardInfo } from "@/domain/cycleCard"
import { isPregnancy } from "@/domain/user"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useSelectCurrentPregnancy } from "@/store/slices/user"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"

import { FamilyCardUI } from "../../shared/FamilyCardUI"
import { openFertility } from "../navigation"
import { AddFertilityBottomSheet } from "./AddFertilityBottomSheet"
import { ContentFertilityWidget } from "./ContentFertilityWidget"
import { useAddFertility } from "./useAddFertility"

/**
 * FertilityCard passes these on unchanged, and reads only postPregnancy itself.
 */
interface CardLook {
  /** Of the circle's track. */
  circleColor?: string
  /** The user is pregnant: nothing can be added. */
  placeholder?: boolean
  /** A pregnancy has ended since the last cycle. */
  postPregnancy?: boolean
}

interface FertilityCardUIProps extends CardLook {
  preferences?: CyclePreferences | null
  lastCycle?: CycleData
  /** The line under the title. */
  perfectDay: string
  /**
   * Without it a press on the card has no handler.
   */
  onCardPress?: () => void
  onAddFertilityPress: () => void
  /**
   * Without it the info button isn't drawn at all, unlike the add button, which is only disabled.
   */
  onFertilityInfoPress?: () => void
}

const FertilityCardUI = ({
  preferences,
  lastCycle,
  perfectDay,
  circleColor = colorTokens.surface.primary,
  placeholder = false,
  postPregnancy = false,
  onCardPress,
  onAddFertilityPress,
  onFertilityInfoPress,
}: FertilityCardUIProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "HOME.HEADER.FAMILY_CARDS.FERTILITY" })
  // After a pregnancy the widget shows its example even if preferences and a cycle are known,
  // since that cycle began before the pregnancy ended. The checks for null also let the compiler
  // accept both values in the other branch.
  const isEmpty = placeholder || postPregnancy || !preferences || !lastCycle
  return (
    <FamilyCardUI onPress={onCardPress}>
      <Stack gap={8}>
        <Text font="h2">{t("TITLE")}</Text>
        {postPregnancy && <Text>{t("POST_PREGNANCY_DESCRIPTION")}</Text>}
        {!!perfectDay && <Text>{perfectDay}</Text>}
      </Stack>
      {isEmpty ? (
        <ContentFertilityWidget placeholder />
      ) : (
        <ContentFertilityWidget
          preferences={preferences}
          lastCycle={lastCycle}
          circleColor={circleColor}
          displayPerfectDay={false}
        />
      )}
      <Stack.Row gap={8} justify="center">
        {onFertilityInfoPress && (
          <Button
            variant="accent"
            label={t("CTA.INFO")}
            rightIcon={{ name: "menstrual_health" }}
            onPress={onFertilityInfoPress}
          />
        )}
        <Button
          variant="accent"
          label={t("CTA.ADD")}
          rightIcon={{ name: "add" }}
          onPress={onAddFertilityPress}
          disabled={placeholder}
        />
      </Stack.Row>
    </FamilyCardUI>
  )
}

interface FertilityCardProps extends CardLook {
  /** The newest one. */
  lastCycle?: CycleData
}

/** How the cycle stands, with the way to add to it. */
export const FertilityCard = ({ lastCycle, ...look }: FertilityCardProps) => {
  const { t } = useTranslation()
  const { data: preferences } = useCyclePreferences()
  const isPregnant = isPregnancy(useSelectCurrentPregnancy())
  // On the page of the cycle itself the card has nowhere to lead, so both ways there are left out.
  const isHere = useRoute().name === JOURNALING_STACK.FERTILITY_SCREEN
  const today = useRefreshEveryDay()
  // No first step is passed, so apart from the user's own pregnancy a press always opens the
  // sheet.
  const { add, sheet } = useAddFertility()
  const { postPregnancy = false } = look

  // biome-ignore lint/correctness/useExhaustiveDependencies: the chance is that of today
  const perfectDay = useMemo(() => {
    // The pregnancy comes first, so its text wins even when postPregnancy is set or data is
    // absent.
    if (isPregnant) return t("HOME.HEADER.FAMILY_CARDS.FERTILITY.PREGNANT")
    if (postPregnancy || !preferences || !lastCycle) return ""
    // The line stands under the title here, which is why the widget gets
    // displayPerfectDay={false}; otherwise it would appear twice.
    return getMainCardInfo(lastCycle, preferences, t).label
  }, [isPregnant, postPregnancy, preferences, lastCycle, t, today])

  // The two pregnancy states can be told without data; any other needs both the preferences and a
  // cycle. The return has to follow all the hooks above.
  if (!isPregnant && !postPregnancy && !(preferences && lastCycle)) return null
  return (
    <>
      <FertilityCardUI
        {...look}
        preferences={preferences}
        lastCycle={lastCycle}
        perfectDay={perfectDay}
        onCardPress={isHere ? undefined : openFertility}
        onAddFertilityPress={add}
        onFertilityInfoPress={isHere ? undefined : openFertility}
      />
      <AddFertilityBottomSheet {...sheet} />
    </>
  )
}
