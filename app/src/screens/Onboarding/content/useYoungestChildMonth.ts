import { useSelectYoungestChildAgeMonths } from "@/store/slices/user"

/** In whole months; 0 without a child. */
export const useYoungestChildMonth = () =>
  Math.max(0, Math.floor(useSelectYoungestChildAgeMonths() ?? 0))
