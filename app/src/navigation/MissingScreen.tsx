import { useNavigation, useRoute } from "@react-navigation/native"

import { NavBar } from "@/design/NavBar"
import { Stack } from "@/design/Stack"

/** Stands in for every route whose screen isn't built yet. */
export const MissingScreen = () => {
  const { name } = useRoute()
  const canGoBack = useNavigation().canGoBack()
  return (
    <Stack color="secondary" grow paddingHorizontal={16} paddingTop={64} testID="missingScreen">
      <NavBar title={name} noIcon={!canGoBack} />
    </Stack>
  )
}
