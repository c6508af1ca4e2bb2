import { type QueryClient, QueryClientContext } from "@tanstack/react-query"
import { useContext } from "react"

/** Starts what pauses between two attempts at once. */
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

/** What "Retry" does: nobody who presses it waits for the pause between two attempts to end. */
export const useRetry = (refetch?: () => unknown) => {
  const client = useContext(QueryClientContext)
  return () => {
    if (client) retryNow(client)
    void refetch?.()
  }
}
