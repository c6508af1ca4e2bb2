import { PostBirthBanner, useDisplayPostBirthBanner } from "../shared/PostBirthBanner"
import type { ExplorerSection } from "./ExplorerList"

/** Tells who expects a first child that the app goes on after the birth. */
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
