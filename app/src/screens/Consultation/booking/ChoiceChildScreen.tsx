/*
 * Asks which child the consultation is for. A known child is stored in the draft by id, and the
 * reason screen opens. Adding a child leads to another screen first, which gets the reason screen
 * as its target and this one as its origin. Unlike the shared steps, this one takes no flow and
 * writes straight to the consultation draft.
 */
import { useTranslation } from "react-i18next"

import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK, CONSULTATION_STACK, NAVIGATOR_NAMES } from "@/navigation/routes"
import { useAppDispatch } from "@/store/hooks"
import { appointmentCreators } from "@/store/slices/consultationAppointment"
import { useSelectCurrentChildren } from "@/store/slices/user"

import { AddMemberOptionUI, ChildOption } from "../../Profile/memberOptions"
import { ConsultationPage } from "../ConsultationPage"

const ChoiceChildScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "CONSULTATIONS.CHOICE_CHILD" })
  const dispatch = useAppDispatch()
  const children = useSelectCurrentChildren()

  // The id is stored before navigating; the recap later looks the child up by it among the current
  // children.
  const choose = (id: number) => {
    dispatch(appointmentCreators.setChildId(id))
    navigate(NAVIGATOR_NAMES.CONSULTATION_NAVIGATOR, {
      screen: CONSULTATION_STACK.ADD_CONTEXT_SCREEN,
    })
  }
  // Doesn't touch the draft, as the new child has no id yet.
  const addChild = () =>
    navigate(COMMON_SCREEN_STACK.ADD_KID_SCREEN, {
      targetScreen: CONSULTATION_STACK.ADD_CONTEXT_SCREEN,
      originScreen: CONSULTATION_STACK.CHOICE_CHILD_SCREEN_CONSULTATION,
    })

  return (
    <ConsultationPage title={t("TITLE")}>
      <Text>{t("SUBTITLE")}</Text>
      <Stack gap={12}>
        {children.map(({ id, firstName, image }) => (
          <ChildOption key={id} avatar={image} firstName={firstName} onPress={() => choose(id)} />
        ))}
      </Stack>
      <AddMemberOptionUI childOnly onPress={addChild} />
    </ConsultationPage>
  )
}

export default ChoiceChildScreen
