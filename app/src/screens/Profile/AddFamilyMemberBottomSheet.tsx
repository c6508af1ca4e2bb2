/*
 * Lets the user choose between adding a child and adding a pregnancy, then navigates to the
 * matching screen. The exported component gathers the route parameters and passes two navigation
 * callbacks to the inner sheet, which only deals with layout and closing. Each choice passes
 * through leaveSheet, which receives the closing and the navigation together.
 */
import { useRoute } from "@react-navigation/native"
import type { ReactNode } from "react"
import { useTranslation } from "react-i18next"
import { Icon } from "@/design/Icon/Icon"
import { BottomSheet } from "@/design/overlays/BottomSheet"
import { Pictogram } from "@/design/Pictogram/Pictogram"
import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"

import { leaveSheet } from "../shared/leaveSheet"
import { PregnancyBadge } from "./PregnancyBadge"

type OptionProps = { label: string; badge: ReactNode; onPress: () => void }

/**
 * The row is a single pressable that carries the label for screen readers, so the badge and the
 * chevron need none of their own. Its minimum height keeps it easy to touch even if the badge is
 * small.
 */
const Option = ({ label, badge, onPress }: OptionProps) => (
  <Pressable
    feedback="opacity"
    aria-label={label}
    onPress={onPress}
    direction="row"
    align="center"
    gap={16}
    minHeight={44}
  >
    {badge}
    <Text font="bodyMdBold" grow>
      {label}
    </Text>
    <Icon name="chevron_right" />
  </Pressable>
)

const AddChildOption = ({ onPress }: { onPress: () => void }) => {
  const { t } = useTranslation()
  return (
    <Option
      label={t("PROFILE.ADD.CHILD")}
      badge={<Pictogram name="ChildBadge" size={40} />}
      onPress={onPress}
    />
  )
}

const AddPregnancyOption = ({ onPress }: { onPress: () => void }) => {
  const { t } = useTranslation()
  return (
    <Option
      label={t("PROFILE.ADD.PREGNANCY")}
      badge={<PregnancyBadge size={40} />}
      onPress={onPress}
    />
  )
}

type SheetProps = { isVisible: boolean; onClose: () => void }

/**
 * The two callbacks only have to navigate: the sheet hands them to leaveSheet along with onClose,
 * so they must not close it themselves.
 */
type AddFamilyMemberBottomSheetUIProps = SheetProps & {
  onAddKidPress: () => void
  onAddPregnancyPress: () => void
}

const AddFamilyMemberBottomSheetUI = ({
  isVisible,
  onClose,
  onAddKidPress,
  onAddPregnancyPress,
}: AddFamilyMemberBottomSheetUIProps) => {
  const { t } = useTranslation()
  return (
    <BottomSheet isVisible={isVisible} onClose={onClose}>
      <Stack gap={24} padding={16} paddingTop={0}>
        <Text font="h2" align="center" role="heading">
          {t("PROFILE.ADD.LABEL")}
        </Text>
        <Stack gap={16}>
          <AddChildOption onPress={() => leaveSheet(onClose, onAddKidPress)} />
          <AddPregnancyOption onPress={() => leaveSheet(onClose, onAddPregnancyPress)} />
        </Stack>
      </Stack>
    </BottomSheet>
  )
}

type AddFamilyMemberBottomSheetProps = SheetProps & {
  /** Whether a programme for the new member may be offered. */
  allowTherapyPromotion?: boolean
}

/**
 * Visibility stays with the caller, whose isVisible and onClose are passed on untouched.
 */
export const AddFamilyMemberBottomSheet = ({
  allowTherapyPromotion,
  ...sheetProps
}: AddFamilyMemberBottomSheetProps) => {
  // The route is that of the screen on which the sheet is placed, so the same sheet reports a
  // different origin on each screen that uses it.
  const { name: originScreen } = useRoute()
  // Both destinations get the same parameters. If the caller leaves allowTherapyPromotion out, it
  // arrives as undefined, which counts as not allowed in a truth check.
  const params = { originScreen, allowTherapyPromotion }
  return (
    <AddFamilyMemberBottomSheetUI
      {...sheetProps}
      onAddKidPress={() => navigate(COMMON_SCREEN_STACK.ADD_KID_SCREEN, params)}
      onAddPregnancyPress={() => navigate(COMMON_SCREEN_STACK.ADD_PREGNANCY_SCREEN, params)}
    />
  )
}
