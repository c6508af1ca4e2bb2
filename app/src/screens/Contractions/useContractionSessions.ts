import { useContractionSessionList } from "@/api/contractions"
import { useAppSelector } from "@/store/hooks"

/** The series of the present pregnancy, or of the last one when it has ended. */
export const useContractionSessions = () =>
  useContractionSessionList(
    useAppSelector(({ user: { data } }) =>
      data.pregnancy && "active" in data.pregnancy ? data.pregnancy : data.previousPregnancy,
    ),
  )
