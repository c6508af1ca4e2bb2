/*
 * Loads the fertility card when it is first rendered, with an empty family card in its place until
 * then. React's lazy expects a default export, so the named one is wrapped.
 */
import { lazy, Suspense } from "react"

import { loadPatiently } from "@/navigation/loadPatiently"

import { FamilyCardUI } from "../shared/FamilyCardUI"

const MainFertilityCard = lazy(() =>
  loadPatiently(() =>
    import("../Cycle/card/MainFertilityCard").then(card => ({ default: card.MainFertilityCard })),
  ),
)

export const CycleCard = () => (
  <Suspense fallback={<FamilyCardUI />}>
    <MainFertilityCard />
  </Suspense>
)
