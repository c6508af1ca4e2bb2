/*
 * Fills a day tab that has nothing to list; callers pass the text in already translated.
 */
import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

export const EmptyTab = ({ text }: { text: string }) => (
  <Stack gap={16} align="center" paddingVertical={8}>
    <Icon name="custom:health_pro_shrug" size={96} color="accentPrimary" />
    <Text align="center">{text}</Text>
  </Stack>
)
