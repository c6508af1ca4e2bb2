/*
 * Invites the user to add a family member through a sheet that opens over the home. The card as a
 * whole and the button in it share one handler, so a press on either does the same. The sheet
 * stands beside the card, not inside it, which keeps it out of the card's pressable area.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { late } from "@/navigation/late"

import { FamilyCardUI } from "../shared/FamilyCardUI"

/**
 * The module has a named export, so the loader picks the component out of it.
 */
const AddFamilyMemberBottomSheet = late(
  async () => (await import("../Profile/AddFamilyMemberBottomSheet")).AddFamilyMemberBottomSheet,
)

/** Invites a user without family to add a baby or a pregnancy. */
export const EmptyCard = () => {
  const { t } = useTranslation("translation", { keyPrefix: "HOME.HEADER.FAMILY_CARDS.EMPTY" })
  // Stays true until the sheet calls onClose.
  const [isSheetOpen, setIsSheetOpen] = useState(false)
  const openSheet = () => setIsSheetOpen(true)
  return (
    <>
      <FamilyCardUI align="center" onPress={openSheet}>
        <Text font="h2" align="center">
          {t("TITLE")}
        </Text>
        <Stack
          width={104}
          height={104}
          radius="round"
          color="primary"
          align="center"
          justify="center"
        >
          <Icon name="add" size={56} />
        </Stack>
        <Text align="center">{t("DESCRIPTION")}</Text>
        <Button
          variant="accent"
          label={t("CTA")}
          rightIcon={{ name: "chevron_right" }}
          onPress={openSheet}
        />
      </FamilyCardUI>
      <AddFamilyMemberBottomSheet
        isVisible={isSheetOpen}
        onClose={() => setIsSheetOpen(false)}
        allowTherapyPromotion
      />
    </>
  )
}
