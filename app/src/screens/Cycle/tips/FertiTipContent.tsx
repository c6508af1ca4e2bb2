/*
 * Lays out a tip from its title down to its text, with buttons to share it and to keep it as a
 * favourite. The parts that a tip can lack, such as its author or its date, are left out one by
 * one. What is logged on sharing starts from describeTip, so it names the tip by the same fields
 * as the logs of viewing and listening.
 */
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import { logShareFertiTip } from "@/analytics/contentEvents"
import type { FertiTip } from "@/api/content/fertiTips"
import { FavoriteButton } from "@/content/FavoriteButton"
import { Author } from "@/content/reading/Author"
import { ContentEvaluation } from "@/content/reading/ContentEvaluation"
import { ReadingText } from "@/content/reading/ReadingText"
import { ShareButton } from "@/content/reading/ShareButton"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { ContentType } from "@/domain/contentKinds"
import { localDate } from "@/domain/dates"
import { dynamicLinksOrigin } from "@/navigation/deepLinks"

import { describeTip } from "./useTrackFertiTip"

interface FertiTipContentProps {
  /**
   * Title, content, author and updatedAt are each read as they are, so a tip without content still
   * renders, with an empty text.
   */
  tip: FertiTip
  /** Shows the buttons without letting them do anything. */
  blockActions?: boolean
  style?: StyleProp<ViewStyle>
}

/** A tip for a week of the attempt to conceive. */
export const FertiTipContent = ({ tip, blockActions, style }: FertiTipContentProps) => {
  const { t } = useTranslation()
  // The link is the same for every tip; only the title tells which one was shared.
  const message = t("FERTI_TIPS.SHARE", { title: tip.title, link: dynamicLinksOrigin })
  // The date's Text is there even without a date, because it grows and so keeps the buttons at the
  // end of the row. When blocked, the two buttons stay visible and are told so, while the
  // evaluation is left out altogether.
  return (
    <Stack accentScope="lilac" gap={24} style={style}>
      <Text font="h1" role="heading">
        {tip.title}
      </Text>
      {tip.author && (
        <Author
          variant={tip.fromAuthor ? "fromAuthor" : "default"}
          author={tip.author}
          fromAuthor={tip.fromAuthor}
        />
      )}
      <Stack.Row align="center" gap={8}>
        <Text font="bodySm" color="secondary" grow>
          {tip.updatedAt &&
            t("COMMON.UPDATED_AT", { date: localDate(tip.updatedAt).format("DD/MM/YYYY") })}
        </Text>
        <ShareButton
          options={{ message }}
          onShared={method => logShareFertiTip({ ...describeTip(tip), method })}
          blocked={blockActions}
        />
        <FavoriteButton type={ContentType.fertiTip} contentId={tip.id} blocked={blockActions} />
      </Stack.Row>
      <ReadingText content={tip.content ?? ""} />
      {!blockActions && <ContentEvaluation />}
    </Stack>
  )
}
