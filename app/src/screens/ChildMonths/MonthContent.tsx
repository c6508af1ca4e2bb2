import type { ChildMonthContent } from "@/api/content/childMonths"
import { ReadingText } from "@/content/reading/ReadingText"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

/** What is new in a month of a child's age. */
export const MonthContent = ({
  month,
}: {
  month: Pick<ChildMonthContent, "title" | "content">
}) => (
  <Stack gap={16}>
    <Text font="h1" role="heading">
      {month.title}
    </Text>
    <ReadingText content={month.content ?? ""} />
  </Stack>
)
