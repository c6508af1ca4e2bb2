/*
 * Lays out one masterclass as a scrolling tab: a summary card, then titled sections for the
 * summary text, the expert and the number of tracks. All content is derived from the `masterclass`
 * prop, while the remaining props go on to the scroll view, so the tab holds no state of its own.
 */
import type { PropsWithChildren } from "react"
import { useTranslation } from "react-i18next"

import type { MasterclassDetail } from "@/api/content/contentFormatters"
import { IconBulletList } from "@/content/lists/IconBulletList"
import { IconTextList } from "@/content/lists/IconTextList"
import TabScrollView, {
  type TabScrollViewProps,
} from "@/design/bars/ScrollableTabBar/TabScrollView"
import { Card } from "@/design/Card"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { MasterClassSummaryCard } from "./MasterClassSummaryCard"

const Section = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <Stack gap={16}>
    <Text font="h2" role="heading">
      {title}
    </Text>
    <Card padding={16}>{children}</Card>
  </Stack>
)

type SummaryTabProps = TabScrollViewProps & { masterclass: MasterclassDetail }

/** The speaker and the subject. */
export const SummaryTab = ({ masterclass, ...page }: SummaryTabProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "MASTERCLASS.SUMMARY" })
  // The default covers absent tracks, so their length can be read below. The content section is
  // then left out, just as for an empty list; three tracks give one row with a count of 3.
  const { summary, masterclass_expert: expert, tracks = [] } = masterclass
  return (
    <TabScrollView {...page}>
      <Stack paddingHorizontal={16} gap={24}>
        <MasterClassSummaryCard masterclass={masterclass} />
        <Section title={t("TITLE")}>
          <IconBulletList content={summary ?? ""} />
        </Section>
        <Section title={t("EXPERT")}>
          <Text>{expert?.description}</Text>
        </Section>
        {tracks.length ? (
          <Section title={t("CONTENT")}>
            <IconTextList
              data={[{ iconName: "headphones", text: t("TRACK", { count: tracks.length }) }]}
            />
          </Section>
        ) : null}
      </Stack>
    </TabScrollView>
  )
}
