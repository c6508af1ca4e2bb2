/*
 * Shows the family list as an onboarding step, above a button that stays in place while the list
 * scrolls. The list receives no props, and the step passes on none of its content: it only tells
 * the caller to continue, and shows the caller's loading state on the button.
 */
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { Button } from "@/design/Button"
import { FixedActionSheet } from "@/design/overlays/FixedActionSheet"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { FamilyMembersList } from "../Profile/FamilyMembersList"
import { useDisableBackButton } from "../shared/backButton"
import type { CustomScreenProps } from "./customScreen"

/** Lists the family, until the user says that it is complete. */
export const FormFamilyMembers = ({
  onNext,
  isLoading,
}: Pick<CustomScreenProps, "onNext" | "isLoading">) => {
  const { t } = useTranslation()
  // Keeps the title clear of the status bar: an inset of 40 gives a padding of 64.
  const { top } = useSafeAreaInsets()
  useDisableBackButton()
  return (
    <Stack grow>
      <Stack.Scroll bounces={false} gap={24} padding={16} paddingTop={top + 24}>
        <Text font="h1" role="heading">
          {t("ADD_KID.BLOCK.NAV_FAMILY_TITLE")}
        </Text>
        <FamilyMembersList />
      </Stack.Scroll>
      <FixedActionSheet>
        <Button
          size="lg"
          alignSelf="stretch"
          label={t("PROFILE.FORM.COMPLETE")}
          isLoading={isLoading}
          onPress={onNext}
        />
      </FixedActionSheet>
    </Stack>
  )
}
