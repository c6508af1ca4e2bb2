import { useContractionSessionList } from "@/api/contractions"
import { useSelectLastPregnancy } from "@/store/slices/user"

/** The series of the present pregnancy, or of the last one when it has ended. */
export const useContractionSessions = () => useContractionSessionList(useSelectLastPregnancy())
