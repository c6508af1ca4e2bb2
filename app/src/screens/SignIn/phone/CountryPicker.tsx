/*
 * A button that opens a sliding modal with a searchable list of countries and hands the chosen one
 * to its owner. `CountryPicker` holds only whether the modal is open, while `CountryList` holds
 * the search text and builds the rows. The chosen country isn't kept here: the owner stores it and
 * shows it through `children`.
 */
import { type PropsWithChildren, useMemo, useState } from "react"
import { useTranslation } from "react-i18next"
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { NavBar } from "@/design/bars/NavBar"
import { TextInput } from "@/design/inputs/TextInput"
import { Modal } from "@/design/overlays/Modal"
import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"

import { CountryFlag } from "./CountryFlag"
import { type Country, filterCountries, getInitialCountries } from "./countryList"

/**
 * Used for the row's style and for `getItemLayout`, which must agree, or the list would scroll to
 * and draw the wrong rows. Row 10, for example, starts at 480. The hairline border lies within
 * this height.
 */
const ROW_HEIGHT = 48

interface CountryListProps {
  /**
   * Without favourites the list is just the sorted one.
   */
  favorites?: string[]
  onChoose: (country: Country) => void
  onClose: () => void
}

const CountryRow = ({ id, name, onPress }: Country & { onPress: () => void }) => (
  <Pressable role="button" aria-label={name} onPress={onPress} style={styles.row}>
    <CountryFlag code={id} />
    <Text grow numberOfLines={1}>
      {name}
    </Text>
  </Pressable>
)

const CountryList = ({ favorites, onChoose, onClose }: CountryListProps) => {
  const { t } = useTranslation()
  const { top, bottom } = useSafeAreaInsets()
  const [search, setSearch] = useState("")
  // Sorted again only when `favorites` is another array. An owner that writes the array inline
  // makes a new one on each of its renders and loses this saving.
  const countries = useMemo(() => getInitialCountries(favorites), [favorites])
  return (
    <Stack grow color="secondary" gap={16} paddingHorizontal={16} paddingTop={16 + top}>
      <NavBar title={t("COUNTRIES.TITLE")} onBackPress={onClose} />
      <TextInput
        showIdleBorder
        leftIcon={{ name: "search" }}
        placeholder={t("COUNTRIES.SEARCH")}
        accessibilityLabel={t("COUNTRIES.SEARCH")}
        autoCorrect={false}
        value={search}
        onChangeText={setSearch}
      />
      <FlatList
        style={styles.list}
        data={filterCountries(countries, search)}
        // Favourites are listed twice.
        keyExtractor={({ id }, at) => `${id}${at}`}
        renderItem={({ item }) => <CountryRow {...item} onPress={() => onChoose(item)} />}
        getItemLayout={(_, index) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index })}
        contentContainerStyle={{ paddingBottom: 16 + bottom }}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
      />
    </Stack>
  )
}

type CountryPickerProps = PropsWithChildren<{
  /** The spoken name of the button. */
  label?: string
  /**
   * Applied after the trigger's own style, so it can override it.
   */
  customStyle?: StyleProp<ViewStyle>
  disabled?: boolean
  /** Codes of the countries that come first. */
  favorites?: string[]
  /**
   * Also called if the user picks the country that is already chosen, as nothing is compared here.
   */
  onCountryChanged: (country: Country) => void
}>

export const CountryPicker = ({
  label,
  children,
  customStyle,
  disabled,
  favorites,
  onCountryChanged,
}: CountryPickerProps) => {
  const [isOpen, setIsOpen] = useState(false)
  // Shared by the back button of the list, the modal's own closing and a choice.
  const close = () => setIsOpen(false)
  return (
    <>
      <Pressable
        role="button"
        aria-label={label}
        testID="countryPicker"
        disabled={disabled}
        onPress={() => setIsOpen(true)}
      >
        <View style={[styles.trigger, customStyle]}>{children}</View>
      </Pressable>
      <Modal isVisible={isOpen} onClose={close} animationType="slide">
        <CountryList
          favorites={favorites}
          onClose={close}
          onChoose={country => {
            // Only a choice reaches the owner. Leaving the list in another way closes it without a
            // call, so the former country stays.
            onCountryChanged(country)
            close()
          }}
        />
      </Modal>
    </>
  )
}

const styles = StyleSheet.create({
  trigger: {
    minWidth: 70,
    paddingRight: 8,
    height: "100%",
    flexDirection: "row",
    alignItems: "center",
    gap: 4,
  },
  list: { flex: 1 },
  row: {
    height: ROW_HEIGHT,
    flexDirection: "row",
    alignItems: "center",
    gap: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colorTokens.content.subtle,
  },
})
