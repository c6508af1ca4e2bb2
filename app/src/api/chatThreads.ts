import { useAuthenticatedQuery } from "./http/authenticatedQuery"
import { httpGet } from "./http/mainClient"
import { path } from "./http/paths"
import { useScreenFocus } from "./http/screenFocus"

const REFETCH_MS = 60_000

/** How many messages of a thread the user hasn't seen; asked for while the screen is in front. */
export const useUnseenMessageCount = (threadId?: number | string | null) => {
  const isFocused = useScreenFocus()
  return useAuthenticatedQuery({
    queryKey: ["chat-threads", "generic", threadId, "unseen"],
    queryFn: () =>
      httpGet<{ count: number }>({ url: path`/apifo/chat-threads/${threadId ?? ""}/unseen-count` }),
    select: ({ data }) => data.count,
    enabled: isFocused && threadId !== undefined && threadId !== null,
    refetchInterval: REFETCH_MS,
  })
}
