/*
 * Displays the remote configuration as a searchable list of keys and values. The selected mode
 * decides where the values are read, getConfigRows filters, sorts and groups them, and the screen
 * draws a line below a row that ends a group. Mode and search text live in the screen's state,
 * while the button in the bar fetches values on its own and tells in a popup whether there were
 * new ones.
 */
import { useMemo, useState } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { Card } from "@/design/Card"
import { DualSelector } from "@/design/inputs/DualSelector"
import { SearchBar } from "@/design/inputs/SearchBar"
import { KeyboardAvoidingSafeScrollView } from "@/design/KeyboardAvoidingSafeScrollView"
import { usePopup } from "@/design/overlays/Popup"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import { captureException } from "@/platform/vendors/crashReporting"
import { remoteConfigService } from "@/platform/vendors/remoteConfigService"
import { remoteConfig } from "@/store/slices/remoteConfig"

import { getConfigRows } from "./configRows"

/**
 * The hint below the selector takes its key from the mode: "active" gives MODE.ACTIVE.INFO, so
 * another mode needs texts under its upper-case name.
 */
type Mode = "all" | "active"

/**
 * Both sources give a record of values by key, so the rows are built the same way for either mode:
 * "all" asks the service itself, "active" goes through the store's slice.
 */
const readValues = (mode: Mode) =>
  mode === "all" ? remoteConfigService.getAll() : remoteConfig().getAll()

const RefetchButton = () => {
  const { t } = useTranslation("translation", { keyPrefix: "REMOTE_CONFIG.REFETCH" })
  const displayText = usePopup()
  const forceRefetch = async () => {
    try {
      const isNew = await remoteConfigService.fetchAndActivate()
      // Shown only after a successful fetch; a failure goes to crash reporting without a popup.
      displayText(t(isNew ? "NEW_VALUE" : "NO_NEW_VALUE"))
    } catch (error) {
      captureException(error)
    }
  }
  return (
    <Button
      variant="secondary"
      label={t("CTA")}
      rightIcon={{ name: "refresh" }}
      onPress={forceRefetch}
    />
  )
}

/** Lists the remote configuration, for testers. */
const RemoteConfigInfoScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "REMOTE_CONFIG" })
  // An empty text is contained in every key, so the full list appears at first.
  const [search, setSearch] = useState("")
  const [mode, setMode] = useState<Mode>("all")
  const rows = useMemo(() => getConfigRows(readValues(mode), search), [mode, search])

  return (
    <KeyboardAvoidingSafeScrollView style={{ flex: 1, padding: 16, gap: 16 }}>
      <NavBar title={t("TITLE")} RightComponent={<RefetchButton />} />
      <SearchBar
        value={search}
        onChangeText={setSearch}
        placeholder={t("SEARCH_PLACEHOLDER")}
        showClear={!!search}
      />
      <Stack gap={8}>
        <DualSelector<Mode>
          value={mode}
          onChange={setMode}
          options={[
            { value: "all", label: t("MODE.ALL.TITLE") },
            { value: "active", label: t("MODE.ACTIVE.TITLE") },
          ]}
        />
        <Text font="bodySm">{t(`MODE.${mode.toUpperCase()}.INFO`)}</Text>
      </Stack>
      <Card padding={16}>
        {rows.map(({ key, value, isGroupEnd }) => (
          <Stack.Row
            key={key}
            gap={8}
            paddingVertical={8}
            borderBottomWidth={isGroupEnd ? 1 : 0}
            style={{ borderColor: colorTokens.content.subtle }}
          >
            <Text font="bodySmBold" grow>
              {key}
            </Text>
            <Text font="bodySm" style={{ maxWidth: "50%" }}>
              {value}
            </Text>
          </Stack.Row>
        ))}
      </Card>
    </KeyboardAvoidingSafeScrollView>
  )
}

export default RemoteConfigInfoScreen
