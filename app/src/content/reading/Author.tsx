/*
 * Shows who is behind a text in one of two forms, chosen by `variant`: a row with picture, name
 * and description, or a pair of lines for an adapted text that names the adapter and the first
 * author. The second form reuses the first for an adapter who has a picture.
 */
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import type { ContentAuthor } from "@/api/content/contentFormatters"
import { Avatar } from "@/design/Avatar"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import type { AccentName } from "@/design/tokens"

interface Writer {
  author?: ContentAuthor | null
  accent?: AccentName
  style?: StyleProp<ViewStyle>
}

/** The face, name and profession of who wrote a text. */
export const DefaultAuthor = ({ author, accent, style }: Writer) => (
  <Stack.Row align="center" gap={12} style={style}>
    <Avatar
      picture={author?.image?.url}
      fallback="placeholder"
      accent={accent}
      color="accentSecondary"
    />
    <Stack grow>
      <Text font="bodyMdBold">{author?.name}</Text>
      {author?.description ? (
        <Text font="bodySm" color="secondary">
          {author.description}
        </Text>
      ) : null}
    </Stack>
  </Stack.Row>
)

type Adaptation = Writer & { fromAuthor?: ContentAuthor | null }

/** Who brought a text into the reader's language, and who wrote it first. */
export const FromAuthor = ({ author, fromAuthor, accent, style }: Adaptation) => {
  const { t } = useTranslation("translation", { keyPrefix: "COMMON.FROM_AUTHOR" })
  const hasFace = !!author?.image?.url
  // Keeps the adapter from being named twice. With a picture, the "BY" line gets an empty name and
  // the row below it carries name and description; without one, both stand in the line itself, as
  // in "name, description".
  const adapter = hasFace ? undefined : author
  return (
    <Stack gap={8} style={style}>
      <Text color="accentPrimaryHeavyContrast">
        {t("BY", { author: adapter?.name ?? "" })}
        {adapter?.description ? <Text>{`, ${adapter.description}`}</Text> : null}
      </Text>
      {hasFace && <DefaultAuthor author={author} accent={accent} />}
      <Text color="accentPrimaryHeavyContrast">{t("FROM", { author: fromAuthor?.name })}</Text>
    </Stack>
  )
}

/**
 * The default form receives `fromAuthor` as well but doesn't draw it.
 */
export const Author = ({
  variant = "default",
  ...props
}: Adaptation & { variant?: "default" | "fromAuthor" }) =>
  variant === "fromAuthor" ? <FromAuthor {...props} /> : <DefaultAuthor {...props} />
