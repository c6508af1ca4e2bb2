import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { TextInput } from "@/design/inputs/TextInput"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

interface SharedWithProps {
  title: string
  /** The other person's address. */
  linkedAccount: string
  onPress: () => void
  isSubmitting: boolean
}

/** With whom the account is shared, or will be, and the way to end it. */
export const SharedWith = ({ title, linkedAccount, onPress, isSubmitting }: SharedWithProps) => {
  const { t } = useTranslation()
  return (
    <Stack grow justify="space-between" gap={24}>
      <Stack gap={16}>
        <Text>{title}</Text>
        <TextInput editable={false} value={linkedAccount} accessibilityLabel={title} />
      </Stack>
      <Button
        size="lg"
        alignSelf="stretch"
        label={t("FAMILY_ACCOUNT.CANCEL")}
        isLoading={isSubmitting}
        onPress={onPress}
      />
    </Stack>
  )
}
