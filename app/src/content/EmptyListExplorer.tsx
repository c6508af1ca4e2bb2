/*
 * Shows a message where a content list has no entries. The two type props choose the texts,
 * `NoContent` draws them with an icon, and a contact hint and a retry button follow when the props
 * ask for them.
 */
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import { RetryButton } from "@/design/RetryButton"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { NoContent } from "./NoContent"

/**
 * Each value is the end of a translation key: "NO_RESULT" reads
 * GLOBAL.NO_RESOURCE.TITLE_NO_RESULT. A new or renamed value needs a text under the matching key.
 */
type TitleType = "INCOMING" | "NO_RESULT" | "NO_SAVED_CONTENT" | "ERROR"

/**
 * Completes DESCRIPTION_ keys in the same way, so the spelling of each value has to match the
 * translations.
 */
type DescriptionType =
  | "ALL_CONTENT"
  | "READ"
  | "LISTEN"
  | "WATCH"
  | "FROM_FILTER"
  | "ARTICLE"
  | "MASTERCLASS"
  | "GUIDE"
  | "FOLDER"
  | "VIDEO"
  | "MASTERCLASS_RESSOURCES"
  | "FAVORITE"
  | "ERROR"

/**
 * The props don't influence each other: `onRetry` alone adds the button but leaves the default
 * texts, so a failed load also needs "ERROR" for both types.
 */
interface EmptyListExplorerProps {
  titleType?: TitleType
  descriptionType?: DescriptionType
  /** Invites the user to write what she misses. */
  showContact?: boolean
  /** Shows a button that calls this when the list couldn't be loaded. */
  onRetry?: () => void
  style?: StyleProp<ViewStyle>
}

/** Says in place of a content list why it is empty. */
export const EmptyListExplorer = ({
  titleType = "INCOMING",
  descriptionType = "ALL_CONTENT",
  showContact = false,
  onRetry,
  style,
}: EmptyListExplorerProps) => {
  const { t } = useTranslation()
  return (
    <Stack justify="center" gap={32} style={[{ flexGrow: 1 }, style]}>
      <NoContent
        iconName="custom:health_pro_shrug"
        title={t(`GLOBAL.NO_RESOURCE.TITLE_${titleType}`)}
        description={t(`GLOBAL.NO_RESOURCE.DESCRIPTION_${descriptionType}`)}
      />
      {showContact && (
        <Text font="bodySm" align="center">
          {t("GLOBAL.NO_RESOURCE.QEL_CONTACT1")}
          <Text font="bodySmBold">{t("GLOBAL.NO_RESOURCE.QEL_LINK")}</Text>
          {t("GLOBAL.NO_RESOURCE.QEL_CONTACT2")}
        </Text>
      )}
      {onRetry && <RetryButton size="lg" onRetry={onRetry} />}
    </Stack>
  )
}
