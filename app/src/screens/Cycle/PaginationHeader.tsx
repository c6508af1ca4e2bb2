/*
 * Draws a row with a label between two arrow buttons and leaves all paging to its parent. It holds
 * no state: the parent passes the label, the press handlers and whether each arrow is disabled or
 * loading, and passes new ones after a page change. The label is a polite live region, so screen
 * readers announce the new page without being interrupted.
 */
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import { BackButton } from "@/design/bars/BackButton"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

interface PaginationButtonProps {
  type: "previous" | "next"
  onPress: () => void
  disabled?: boolean
  isLoading?: boolean
  /** Where it leads, for screen readers. */
  label?: string
}

const PaginationButton = ({ type, label, ...props }: PaginationButtonProps) => {
  const { t } = useTranslation()
  // Both arrows are the same BackButton, and the one for the next page is turned by 180 degrees.
  // Its own accessible name would be wrong for that one, so a name is set for both: the given
  // label, or the general word when there is no neighbour to name.
  const isNext = type === "next"
  return (
    <BackButton
      {...props}
      disableDebounce
      testID={`${type}Page`}
      aria-label={label ?? t(isNext ? "COMMON.NEXT" : "COMMON.BACK")}
      style={isNext && { transform: [{ rotate: "180deg" }] }}
    />
  )
}

interface PaginationHeaderProps {
  style?: StyleProp<ViewStyle>
  label: string
  previousLabel?: string
  onPrevious: () => void
  disablePrevious?: boolean
  isLoadingPrevious?: boolean
  nextLabel?: string
  onNext: () => void
  disableNext?: boolean
  isLoadingNext?: boolean
}

/** Names the page that is shown, between the arrows to its neighbours. */
export const PaginationHeader = ({
  style,
  label,
  previousLabel,
  onPrevious,
  disablePrevious,
  isLoadingPrevious,
  nextLabel,
  onNext,
  disableNext,
  isLoadingNext,
}: PaginationHeaderProps) => (
  <Stack.Row align="center" gap={16} style={style}>
    <PaginationButton
      type="previous"
      label={previousLabel}
      onPress={onPrevious}
      disabled={disablePrevious}
      isLoading={isLoadingPrevious}
    />
    <Text font="bodyMdBold" align="center" grow aria-live="polite">
      {label}
    </Text>
    <PaginationButton
      type="next"
      label={nextLabel}
      onPress={onNext}
      disabled={disableNext}
      isLoading={isLoadingNext}
    />
  </Stack.Row>
)
