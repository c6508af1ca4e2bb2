import HomeWeek from "../Calendar/widgets/HomeWeek"
import { PregnancyActions } from "../Pregnancy/homeParts"

/** The days around today, and what there is to see of the pregnancy. */
export const PregnancyDays = ({ amenorrheaWeeks }: { amenorrheaWeeks: number }) => (
  <>
    <HomeWeek />
    <PregnancyActions amenorrheaWeeks={amenorrheaWeeks} />
  </>
)
