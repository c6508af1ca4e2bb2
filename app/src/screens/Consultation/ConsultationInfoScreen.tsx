/*
 * Explains consultations on a static page. Two tables of icons and text keys are each drawn as a
 * heading with rows beneath it.
 */
import { useTranslation } from "react-i18next"

import { Icon, type IconName } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { IllustratedPage } from "./IllustratedPage"

interface Row {
  icon: IconName
  /**
   * A key below CONSULTATIONS.LIST, not the text itself. It is also the React key of its row, so
   * it must be unique within a table.
   */
  text: string
}

const WHAT: Row[] = [
  { icon: "medical_information", text: "DETAIL_INFO_1" },
  { icon: "help", text: "DETAIL_INFO_2" },
  { icon: "clinical_notes", text: "DETAIL_INFO_3" },
]
const HOW: Row[] = [
  { icon: "calendar_month", text: "DETAIL_INFO_4" },
  { icon: "call", text: "DETAIL_INFO_5" },
]

/**
 * Returns a fragment, so the heading and its rows are not boxed together and the parent lays them
 * out as separate children.
 */
const InfoRows = ({ title, rows }: { title: string; rows: Row[] }) => {
  const { t } = useTranslation("translation", { keyPrefix: "CONSULTATIONS.LIST" })
  return (
    <>
      <Text font="h2" role="heading">
        {t(title)}
      </Text>
      <Stack gap={12}>
        {rows.map(({ icon, text }) => (
          <Stack.Row key={text} gap={8}>
            <Icon name={icon} size={20} />
            <Text grow>{t(text)}</Text>
          </Stack.Row>
        ))}
      </Stack>
    </>
  )
}

const ConsultationInfoScreen = () => (
  <IllustratedPage icon="custom:health_pro_standing">
    <InfoRows title="DETAIL_TITLE_1" rows={WHAT} />
    <InfoRows title="DETAIL_TITLE_2" rows={HOW} />
  </IllustratedPage>
)

export default ConsultationInfoScreen
