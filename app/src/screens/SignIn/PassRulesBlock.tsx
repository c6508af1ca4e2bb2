/*
 * Shows the four password rules as a wrapping row of marks with labels. It keeps no state: the
 * parent passes the checked rules, and each flag decides whether its mark is drawn.
 */
import { useTranslation } from "react-i18next"
import { StyleSheet, View } from "react-native"

import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import type { PasswordRulesState } from "./passwordRules"

/**
 * Screen readers hear a checkbox with its state, but there is no press handler, as only the typed
 * password changes it.
 */
const Condition = ({ isMet, label }: { isMet: boolean; label: string }) => (
  <Stack.Row
    align="center"
    gap={4}
    minWidth="45%"
    role="checkbox"
    aria-checked={isMet}
    aria-label={label}
  >
    <View style={styles.mark}>{isMet && <Icon name="check" />}</View>
    <Text>{label}</Text>
  </Stack.Row>
)

export const PassRulesBlock = ({
  passwordRulesState: rules,
}: {
  passwordRulesState: PasswordRulesState
}) => {
  const { t } = useTranslation("translation", { keyPrefix: "AUTH.SIGN_UP" })
  return (
    <Stack.Row wrap justify="center" gap={16}>
      <Condition isMet={rules.passwordMinSizeCompleted} label={t("PASS_RULE_CHAR_MIN")} />
      <Condition isMet={rules.oneNbCompleted} label={t("PASS_RULE_ONE_NB")} />
      <Condition isMet={rules.oneUpperCompleted} label={t("PASS_RULE_ONE_UPPER")} />
      <Condition isMet={rules.oneLowerCompleted} label={t("PASS_RULE_ONE_LOWER")} />
    </Stack.Row>
  )
}

/**
 * The box keeps its size without the icon, so the label doesn't move when a rule is met.
 */
const styles = StyleSheet.create({ mark: { width: 20, height: 20 } })
