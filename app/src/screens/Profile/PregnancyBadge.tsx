import { Pictogram } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"

/** Stands for the expected child where the others have their photo. */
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
