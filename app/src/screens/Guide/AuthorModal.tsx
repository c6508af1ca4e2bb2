/*
 * Shows the title of a guide, its author and the day of its last update in a bottom sheet. Author
 * and date are each left out when missing, so the title can stand alone. The caller holds the
 * visibility and must change isVisible in answer to onClose.
 */
import { useTranslation } from "react-i18next"

import type { ContentAuthor } from "@/api/content/contentFormatters"
import { Author } from "@/content/reading/Author"
import { BottomSheet } from "@/design/overlays/BottomSheet"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { localDate } from "@/domain/dates"

interface AuthorModalProps {
  title: string
  /**
   * Only the first entry of this list and of fromAuthors is shown, and an empty list gives
   * undefined. A fromAuthor appears only beside an author: without one, the whole block is
   * dropped.
   */
  authors: readonly ContentAuthor[]
  fromAuthors: readonly ContentAuthor[]
  updatedAt?: string
  isVisible: boolean
  onClose: () => void
}

/** Who wrote the guide, and when. */
export const AuthorModal = ({
  title,
  authors: [author],
  fromAuthors: [fromAuthor],
  updatedAt,
  isVisible,
  onClose,
}: AuthorModalProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "COMMON" })
  return (
    <BottomSheet isVisible={isVisible} onClose={onClose} accentScope="neutral">
      <Stack paddingHorizontal={16} paddingBottom={24} gap={16}>
        <Text font="h2" role="heading">
          {title}
        </Text>
        {author && (
          <Author
            variant={fromAuthor ? "fromAuthor" : "default"}
            author={author}
            fromAuthor={fromAuthor}
          />
        )}
        {updatedAt ? (
          <Stack>
            <Text font="bodySm" color="secondary">
              {t("UPDATED_AT", { date: "" }).trim()}
            </Text>
            <Text font="bodyMdBold">{localDate(updatedAt).format("DD/MM/YYYY")}</Text>
          </Stack>
        ) : null}
      </Stack>
    </BottomSheet>
  )
}
