/*
 * Lists the family with links to the detail screens, followed by an option that opens the sheet
 * for adding a member. The pregnancy comes first and appears only if there is one, while the
 * children keep the order of the store's selector.
 */
import { useState } from "react"
import type { StyleProp, ViewStyle } from "react-native"
import { useCheckIfPregnant } from "@/api/content/categories"
import { Stack } from "@/design/Stack"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useSelectCurrentChildren } from "@/store/slices/user"

import { AddFamilyMemberBottomSheet } from "./AddFamilyMemberBottomSheet"
import { AddMemberOption, ChildOption, PregnancyOption } from "./memberOptions"

/** The pregnancy and the children, each with a link to its screen, and a button that adds one. */
export const FamilyMembersList = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const isPregnant = useCheckIfPregnant()
  const children = useSelectCurrentChildren()
  // The list owns the sheet's visibility: the add option sets it, and the sheet clears it through
  // onClose. The sheet stays rendered while closed and is only told to be invisible.
  const [isSheetOpen, setIsSheetOpen] = useState(false)

  return (
    <Stack gap={16} style={style}>
      {isPregnant && (
        <PregnancyOption onPress={() => navigate(COMMON_SCREEN_STACK.PREGNANCY_DETAIL_SCREEN)} />
      )}
      {children.map(({ id, firstName, image }) => (
        <ChildOption
          key={id}
          avatar={image}
          firstName={firstName}
          onPress={() => navigate(COMMON_SCREEN_STACK.KID_DETAIL_SCREEN, { childId: id })}
        />
      ))}
      <AddMemberOption onPress={() => setIsSheetOpen(true)} />
      <AddFamilyMemberBottomSheet
        isVisible={isSheetOpen}
        onClose={() => setIsSheetOpen(false)}
        allowTherapyPromotion
      />
    </Stack>
  )
}
