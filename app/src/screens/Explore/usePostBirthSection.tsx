import { PostBirthBanner, useDisplayPostBirthBanner } from "../shared/PostBirthBanner"
import type { ExplorerSection } from "./ExplorerList"

/** Tells users who expect their first child what the app offers after the birth. */
export const usePostBirthSection = (): ExplorerSection[] =>
  useDisplayPostBirthBanner()
    ? [
        {
          key: "postBirth",
          data: [
            <PostBirthBanner key="postBirth" style={{ marginHorizontal: 16, marginBottom: 16 }} />,
          ],
        },
      ]
    : []
