import { type QueryClient, QueryClientContext } from "@tanstack/react-query"
import { useContext } from "react"

/** Makes queries that wait for their next attempt try again now. */
export const retryNow = (client: QueryClient) => {
  const waiting = client.getQueryCache().findAll({
    fetchStatus: "fetching",
    predicate: ({ state }) => state.data === undefined && state.fetchFailureCount > 0,
  })
  for (const query of waiting) {
    void query.cancel({ silent: true })
    // A new `meta` tells the screens that the attempts begin anew. They hear of a failure, too.
    query.fetch(undefined, { meta: {} }).catch(() => {})
  }
}

/** Returns the handler of a "Retry" button, which also ends the pause between two attempts. */
export const useRetry = (refetch?: () => unknown) => {
  const client = useContext(QueryClientContext)
  return () => {
    if (client) retryNow(client)
    void refetch?.()
  }
}
