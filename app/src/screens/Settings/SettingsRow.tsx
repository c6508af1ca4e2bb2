/*
 * Draws a settings entry that can be pressed, with a title and either an arrow or a loader at its
 * end.
 */
import { Icon } from "@/design/Icon/Icon"
import { Loader } from "@/design/Loader"
import { Pressable } from "@/design/Pressable"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"

interface SettingsRowProps {
  title: string
  onPress: () => void
  /**
   * Also disables the row, so a second press can't start the same task while it is running; rows
   * that only navigate leave it out.
   */
  isLoading?: boolean
}

export const SettingsRow = ({ title, onPress, isLoading = false }: SettingsRowProps) => (
  <Pressable
    direction="row"
    align="center"
    justify="space-between"
    gap={16}
    height={64}
    borderBottomWidth={1}
    style={{ borderBottomColor: colorTokens.surface.subtle }}
    feedback="opacity"
    disabled={isLoading}
    onPress={onPress}
  >
    <Text font="bodyMdBold" grow>
      {title}
    </Text>
    {isLoading ? <Loader size="xs" /> : <Icon name="chevron_right" size={16} />}
  </Pressable>
)
