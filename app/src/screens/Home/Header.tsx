/*
 * Puts together the upper part of the home: a gradient, the greeting, the family's cards, then the
 * cycle part and the silent refresher of the data. The store's cycle flag steers it: it goes into
 * the member list and also decides whether the cards or a waiting card are drawn.
 */
import { lazy, memo, Suspense } from "react"
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native"

import { LinearGradient } from "@/design/LinearGradient"
import { Stack } from "@/design/Stack"
import { colorTokens } from "@/design/tokens"
import { late } from "@/navigation/late"
import { loadPatiently } from "@/navigation/loadPatiently"
import { AfterFirstDraw } from "@/platform/start/AfterFirstDraw"
import { useAppSelector } from "@/store/hooks"

import { FamilyCards } from "./FamilyCards"
import { Greet } from "./Greet"
import { UnknownFamily } from "./UnknownFamily"
import { useFamilyChipListData } from "./useFamilyChipListData"

const CycleMember = lazy(() => loadPatiently(() => import("../Cycle/card/CycleMember")))
const FamilyNews = late(async () => (await import("./FamilyNews")).FamilyNews)

const BACKGROUND = [
  { offset: "0%", stopColor: colorTokens.accent.lilac.secondary, stopOpacity: "1" },
  { offset: "100%", stopColor: colorTokens.surface.secondary, stopOpacity: "1" },
]

export const Header = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  // Has three states: undefined means not known yet, which differs from false. With no members,
  // undefined gives the waiting card, while false gives FamilyCards an empty list.
  const hasCycle = useAppSelector(({ homeCycle }) => homeCycle.isMember)
  const members = useFamilyChipListData(hasCycle)
  return (
    <Stack gap={24} paddingTop={24} paddingHorizontal={16} style={style}>
      <LinearGradient config={BACKGROUND} style={StyleSheet.absoluteFill} />
      <Greet />
      {/* Nobody is invited to add a family before it is known whether there is anything to show. */}
      {members.length > 0 || hasCycle !== undefined ? (
        <FamilyCards list={members} mayGrow={hasCycle === undefined} />
      ) : (
        <UnknownFamily />
      )}
      <AfterFirstDraw>
        <Suspense>
          <CycleMember />
        </Suspense>
      </AfterFirstDraw>
      <FamilyNews />
    </Stack>
  )
}

// The comparison is shallow, so a style object built anew on each render of the parent would undo
// the saving.
Header.Memo = memo(Header)
