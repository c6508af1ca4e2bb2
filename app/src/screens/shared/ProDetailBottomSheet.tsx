/*
 * Shows a professional's picture, name, profession and description in a bottom sheet. The data
 * control the visibility: passing `staffUser` opens the sheet, and clearing it removes the sheet
 * from the tree.
 */
import { Avatar } from "@/design/Avatar"
import { Markdown } from "@/design/markdown/Markdown"
import { BottomSheet, type BottomSheetProps } from "@/design/overlays/BottomSheet"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

/**
 * `isVisible` is left out, so a caller can't contradict the presence of `staffUser`.
 */
interface ProDetailBottomSheetProps extends Omit<BottomSheetProps, "isVisible" | "children"> {
  staffUser?: {
    /**
     * Its first character becomes the initials. The optional access leaves them undefined without
     * a name.
     */
    name?: string
    avatar?: string | null
    profession?: string
    /**
     * Rendered as Markdown, and skipped when empty.
     */
    description?: string
  }
}

/** Who a professional is; hidden without one. */
export const ProDetailBottomSheet = ({ staffUser, ...sheet }: ProDetailBottomSheetProps) =>
  staffUser ? (
    <BottomSheet {...sheet} isVisible>
      <Stack gap={16} padding={24} paddingTop={8}>
        <Stack.Row align="center" gap={16}>
          <Avatar
            size="xl"
            color="accentSecondary"
            accent="lilac"
            picture={staffUser.avatar}
            fallback="initials"
            initials={staffUser.name?.[0]}
          />
          <Stack grow gap={4}>
            <Text font="h3" role="heading">
              {staffUser.name}
            </Text>
            {staffUser.profession ? <Text color="secondary">{staffUser.profession}</Text> : null}
          </Stack>
        </Stack.Row>
        {staffUser.description ? <Markdown content={staffUser.description} /> : null}
      </Stack>
    </BottomSheet>
  ) : null
