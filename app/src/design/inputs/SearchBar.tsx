/*
 * Wraps the text input with a search icon and a button that empties it. The component needs the
 * native input for clearing, so it keeps a ref of its own and shares the same element with the
 * caller's ref.
 */
import { useRef } from "react"
import { useTranslation } from "react-i18next"
import type { TextInput as NativeTextInput } from "react-native"
import { TextInput, type TextInputProps } from "./TextInput"

type SearchBarProps = Omit<TextInputProps, "leftIcon" | "rightAction"> & {
  /**
   * Required here, because clearing reports the empty text through it.
   */
  onChangeText: (text: string) => void
  showClear?: boolean
  isLoading?: boolean
}

export const SearchBar = ({ showClear, isLoading, ref, ...props }: SearchBarProps) => {
  const { t } = useTranslation()
  const input = useRef<NativeTextInput>(null)
  // Tells the caller and also empties the native field, which covers a caller that doesn't pass
  // `value`.
  const clear = () => {
    props.onChangeText("")
    input.current?.clear()
  }
  return (
    <TextInput
      accessibilityLabel={props.placeholder}
      {...props}
      ref={field => {
        // One element serves two refs. The result of a function ref is returned so that a cleanup
        // function reaches React.
        input.current = field
        if (typeof ref === "function") return ref(field)
        if (ref) ref.current = field
      }}
      leftIcon={{ name: "search" }}
      rightAction={
        showClear || isLoading
          ? {
              type: "icon",
              name: "close",
              "aria-label": t("COMMON.CLOSE"),
              isLoading,
              disabled: isLoading,
              onPress: clear,
            }
          : undefined
      }
    />
  )
}
