/*
 * Supplies the title, text and cover picture of the help shared by MyWeightScreen and WeightForm.
 */
import { useTranslation } from "react-i18next"

const COVER = require("@/resources/images/info_cover_weight.webp")

export const useWeightInfo = () => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.WEIGHT.INFO" })
  return { title: t("TITLE"), content: t("DESCRIPTION"), cover: COVER }
}
