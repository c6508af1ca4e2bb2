import { Pictogram } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"

/** The picture of an unborn child, in place of a photo. */
export const PregnancyBadge = ({ size }: { size: number }) => (
  <Stack
    width={size}
    height={size}
    radius="round"
    accent="lilac"
    color="accentTertiary"
    align="center"
    justify="center"
  >
    <Pictogram name="ChickInEgg" size={size - 8} />
  </Stack>
)
