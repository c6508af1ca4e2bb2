import { type QueryKey, useQueryClient } from "@tanstack/react-query"
import { useEffect, useRef } from "react"

import { useGetHomeTools } from "@/api/homeTools"
import { useScreenFocus } from "@/api/http/screenFocus"
import { TOOLS_QUERY_KEY } from "@/api/records/toolsCache"
import type { Kid } from "@/domain/user"
import { useAppSelector } from "@/store/hooks"
import { APP_STATE } from "@/store/slices/appState"
import { useSelectCurrentChildren } from "@/store/slices/user"

const MINUTE = 60_000

/** What the cards of the family show, by the beginnings of the keys. */
const SHOWN = new Set<unknown>([
  ...TOOLS_QUERY_KEY.home,
  "appointment",
  "childCareEntryListAll",
  "pregnancySymptomListAll",
  "cycleDataListAll",
])

const isShown = ({ queryKey }: { queryKey: QueryKey }) => SHOWN.has(queryKey[0])

/** Reads the cards anew when the home comes to the front: the other parent may have added something. */
const useRefreshOnReturn = () => {
  const client = useQueryClient()
  const isFocused = useScreenFocus()
  const isActive = useAppSelector(({ appState }) => appState.current === APP_STATE.ACTIVE)
  useEffect(() => {
    if (!isFocused || !isActive) return
    const isOld = (query: { queryKey: QueryKey; state: { dataUpdatedAt: number } }) =>
      isShown(query) && query.state.dataUpdatedAt <= Date.now() - MINUTE
    void client.refetchQueries({ type: "active", predicate: isOld }, { cancelRefetch: false })
  }, [isFocused, isActive, client])
}

/** A child that was added since the tools were read is asked for once, whatever the answer. */
const useAskForMissingChildren = (children: readonly Kid[]) => {
  const client = useQueryClient()
  const { data, isFetching } = useGetHomeTools()
  const asked = useRef(new Set<number>())
  useEffect(() => {
    if (!data || isFetching) return
    const missing = children.filter(
      ({ id }) => !(String(id) in data.children) && !asked.current.has(id),
    )
    if (!missing.length) return
    for (const { id } of missing) asked.current.add(id)
    void client.invalidateQueries({ queryKey: TOOLS_QUERY_KEY.home })
  }, [children, data, isFetching, client])
}

const MissingChildren = ({ kids }: { kids: readonly Kid[] }) => {
  useAskForMissingChildren(kids)
  return null
}

/** Keeps what the home shows of the family up to date. */
export const FamilyNews = () => {
  useRefreshOnReturn()
  const kids = useSelectCurrentChildren()
  // Another family is asked for afresh.
  return kids.length > 0 && <MissingChildren key={kids.map(({ id }) => id).join()} kids={kids} />
}
