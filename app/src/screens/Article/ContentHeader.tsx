/*
 * Draws the top of an article's text: its title, its author and the date of its last update, or
 * three placeholder lines while it loads.
 */
import { useTranslation } from "react-i18next"

import type { ContentAuthor } from "@/api/content/contentFormatters"
import { Author } from "@/content/reading/Author"
import { PlaceholderLine } from "@/design/PlaceholderLine"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { localDate } from "@/domain/dates"

interface ContentHeaderProps {
  title?: string
  author?: ContentAuthor
  /**
   * Decides the variant: when it has an id, the author line uses "fromAuthor", even if author is
   * set too.
   */
  fromAuthor?: ContentAuthor
  lastUpdate?: string
  isLoading: boolean
}

export const ContentHeader = ({
  title,
  author,
  fromAuthor,
  lastUpdate,
  isLoading,
}: ContentHeaderProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "COMMON" })
  // Has to come before the author check, since the authors are also missing during loading and the
  // placeholders would never show.
  if (isLoading) {
    return (
      <Stack gap={8}>
        <PlaceholderLine width="92%" height={24} />
        <PlaceholderLine width="50%" height={24} />
        <PlaceholderLine width="50%" height={12} />
      </Stack>
    )
  }
  // One author with an id is enough. With neither, the title and the date are left out as well.
  if (!author?.id && !fromAuthor?.id) return null
  return (
    <Stack gap={8}>
      {title ? (
        <Text font="h1" role="heading" aria-level={1}>
          {title}
        </Text>
      ) : null}
      <Author
        variant={fromAuthor?.id ? "fromAuthor" : "default"}
        author={author}
        fromAuthor={fromAuthor}
      />
      {lastUpdate ? (
        <Text font="bodySm" color="secondary">
          {t("UPDATED_AT", { date: localDate(lastUpdate).format("DD/MM/YYYY") })}
        </Text>
      ) : null}
    </Stack>
  )
}
