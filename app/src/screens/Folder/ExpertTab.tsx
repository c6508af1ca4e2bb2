/*
 * Draws a row for each expert in the order given: avatar, name and description, where a missing
 * photo leaves the avatar without a picture address. The other props go on untouched to the scroll
 * view, which is how the tab's page gets what the tab bar hands it.
 */
import type { ProgramDetail } from "@/api/content/contentDetails"
import { Avatar } from "@/design/Avatar"
import TabScrollView, {
  type TabScrollViewProps,
} from "@/design/bars/ScrollableTabBar/TabScrollView"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

type ExpertTabProps = TabScrollViewProps & { experts: ProgramDetail["program_experts"] }

/** Who wrote the folder. */
export const ExpertTab = ({ experts, ...page }: ExpertTabProps) => (
  <TabScrollView {...page}>
    <Stack paddingHorizontal={16} gap={24}>
      {experts.map(({ id, name, description, photo }) => (
        <Stack.Row key={id} align="center" gap={16}>
          <Avatar size="xl" picture={photo?.url} color="accentSecondary" />
          <Stack grow gap={8}>
            <Text font="h3">{name}</Text>
            <Text>{description}</Text>
          </Stack>
        </Stack.Row>
      ))}
    </Stack>
  </TabScrollView>
)
