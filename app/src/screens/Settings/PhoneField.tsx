/*
 * Shows a phone number in a read-only input, with the flag and calling prefix of its country when
 * one is recognised.
 */
import { parsePhoneNumberFromString } from "libphonenumber-js/min"
import { useTranslation } from "react-i18next"

import { FormInputWrapper } from "@/design/inputs/FormInputWrapper"
import { TextInput } from "@/design/inputs/TextInput"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { CountryFlag } from "../SignIn/phone/CountryFlag"
import { getPrefix } from "../SignIn/phone/phonePrefixes"

/** The user's number, formatted as in its country. */
const PhoneField = ({ phone }: { phone: string }) => {
  const { t } = useTranslation()
  // No default country is given, so the number needs its international form: +33612345678 is shown
  // as 06 12 34 56 78, while text that can't be parsed appears unchanged and without a flag.
  const number = parsePhoneNumberFromString(phone)
  const country = number?.country
  const label = t("FORM.PHONE_NUMBER")
  return (
    <FormInputWrapper label={label}>
      <TextInput
        editable={false}
        value={number?.formatNational() ?? phone}
        accessibilityLabel={label}
        leftComponent={
          country && (
            <Stack.Row align="center" gap={8} paddingRight={8}>
              <CountryFlag code={country} />
              <Text>+{getPrefix(country)}</Text>
            </Stack.Row>
          )
        }
      />
    </FormInputWrapper>
  )
}

export default PhoneField
