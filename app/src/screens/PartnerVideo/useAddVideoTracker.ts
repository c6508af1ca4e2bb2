import { useQueryClient } from "@tanstack/react-query"

import { markViewed, viewedContent } from "@/api/content/viewedContent"
import { useMutationCall } from "@/api/http/authenticatedQuery"
import { useSelectAppUserId } from "@/store/slices/user"

/** Marks a video as seen. */
export const useAddVideoTracker = () => {
  const client = useQueryClient()
  const appUserId = useSelectAppUserId() ?? 0
  return useMutationCall({
    mutationFn: ({ partner_video }: { partner_video: number }, { token }) =>
      viewedContent.partnerVideo.add({ partner_video, appUserId, token }),
    onSuccess: (_answer, { partner_video }) => markViewed(client, "partnerVideos", partner_video),
    // Sent in the background: the user isn't told of a failure.
    meta: { failureMessage: false },
  })
}
