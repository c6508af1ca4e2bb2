/*
 * Picks the card for one member of the family by its type. The type also settles which data the
 * member carries, such as the child or the expected birth, so each case passes on only what its
 * card needs.
 */
import { useIsAfterLoss } from "@/store/slices/user"

import { ChildCard } from "./ChildCard"
import { CycleCard } from "./CycleCard"
import { EmptyCard } from "./EmptyCard"
import { FutureChildCard } from "./FutureChildCard"
import { PregnancyCard } from "./PregnancyCard"
import type { FamilyMember } from "./useFamilyChipListData"

export const FamilyCard = ({ familyMember }: { familyMember?: FamilyMember }) => {
  const isAfterLoss = useIsAfterLoss()
  switch (familyMember?.type) {
    case "pregnancy":
      return <PregnancyCard />
    case "child":
      return <ChildCard child={familyMember.child} />
    case "cycle":
      return <CycleCard />
    case "futureChild":
      return <FutureChildCard expectedBirth={familyMember.expectedBirth} />
    default:
      // Reached without a member too, as when the family is empty. After a loss nothing is shown,
      // because EmptyCard would ask for a baby or a pregnancy.
      return isAfterLoss ? null : <EmptyCard />
  }
}
