/*
 * Lets the user start or find a consultation: a link to the explanation, the paid and the upcoming
 * consultations, and the categories to book from. Choosing a category writes its id and price to
 * the store and then opens the appointment screen, so the choice travels through the store and not
 * through route params.
 */
import { useTranslation } from "react-i18next"

import { logSelectItem } from "@/analytics/accountEvents"
import {
  type ConsultationCategory,
  useConsultationCategories,
  useUpcomingConsultations,
} from "@/api/consultations"
import { Loaded } from "@/design/Loaded"
import { Pressable } from "@/design/Pressable"
import { Text } from "@/design/Text"
import { CONSULTATION_STACK } from "@/navigation/routes"
import { useAppDispatch } from "@/store/hooks"
import { appointmentCreators } from "@/store/slices/consultationAppointment"

import { CONSULTATION_FLOW } from "./booking/flows"
import { CategoryList } from "./CategoryList"
import { ConsultationPage } from "./ConsultationPage"
import { openConsultation } from "./openConsultation"
import { PaidConsultation } from "./PaidConsultation"
import { UpcomingConsultations } from "./UpcomingConsultations"

const ConsultationScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "CONSULTATIONS" })
  const dispatch = useAppDispatch()
  const categories = useConsultationCategories()
  // Only the data are used, so a running or failed request here does not hold back the categories.
  const { data: upcomingConsultations } = useUpcomingConsultations()

  const chooseCategory = ({ id, slug, subscribedPriceAmount }: ConsultationCategory) => {
    void logSelectItem({
      content_type: "consultation",
      item_list_name: slug,
      item_list_id: id,
    })
    // Dispatching is synchronous, so the store already has the choice when the appointment screen
    // opens.
    dispatch(appointmentCreators.setCategoryId(id))
    // A missing price is written as 0 and not skipped, which would leave the price of an earlier
    // choice in place.
    dispatch(appointmentCreators.setPrice(subscribedPriceAmount ?? 0))
    openConsultation(CONSULTATION_STACK.APPOINTMENT_SCREEN_CONSULTATION)
  }

  // The children of Loaded are created before it decides what to show, so the list needs an empty
  // array while the categories are still undefined.
  return (
    <ConsultationPage title={t("TITLE")}>
      <Pressable
        feedback="opacity"
        role="button"
        gap={8}
        onPress={() => openConsultation(CONSULTATION_STACK.CONSULTATION_INFO_SCREEN)}
      >
        <Text>{t("CATEGORY.TITLE")}</Text>
        <Text font="bodyMdBold" decorationLine="underline">
          {t("CATEGORY.LINK")}
        </Text>
      </Pressable>
      <PaidConsultation flow={CONSULTATION_FLOW} />
      <UpcomingConsultations upcomingConsultations={upcomingConsultations} />
      <Loaded reading={categories}>
        <CategoryList categories={categories.data ?? []} onCategoryPress={chooseCategory} />
      </Loaded>
    </ConsultationPage>
  )
}

export default ConsultationScreen
