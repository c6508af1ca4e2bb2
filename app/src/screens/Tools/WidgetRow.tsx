/*
 * Draws a pressable line from ready texts and a pictogram name, alone or behind a check for a
 * child or a pregnancy. The two checked variants send the press through a hook and render the
 * alert it returns next to the line. The plain line knows nothing of the check; it just receives
 * another `onPress`.
 */
import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Pictogram, type PictogramName } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import type { AccentName } from "@/design/tokens"
import { type ModalOrigin, useCheckIfHasKid } from "@/trackers/child/NoChildModal"

import type { PregnancyModalOrigin } from "./NoPregnancyModal"
import { useWithChild } from "./useWithChild"
import { useWithPregnancy } from "./useWithPregnancy"

export type WidgetRowProps = {
  accent?: AccentName
  picto: PictogramName
  label: string
  description: string
  onPress: () => void
}

/** A tool in one line; a press opens it. */
export const WidgetRow = ({
  accent = "lilac",
  picto,
  label,
  description,
  onPress,
}: WidgetRowProps) => (
  <Card
    onPress={onPress}
    aria-label={label}
    radius="md"
    alignSelf="stretch"
    direction="row"
    align="center"
    gap={12}
    padding={12}
  >
    <Stack
      width={32}
      height={32}
      radius="sm"
      accent={accent}
      color="accentTertiary"
      align="center"
      justify="center"
    >
      <Pictogram name={picto} accent={accent} />
    </Stack>
    <Stack grow>
      <Text font="h3">{label}</Text>
      <Text numberOfLines={1}>{description}</Text>
    </Stack>
    <Icon name="chevron_right" />
  </Card>
)

/**
 * `onPress` is taken out of the props, so the line gets the wrapped handler and not the caller's
 * own.
 */
export const WidgetRowWithNoChild = ({
  origin,
  onPress,
  ...props
}: WidgetRowProps & { origin: ModalOrigin }) => {
  // The hook gets undefined instead of false when the check finds no child.
  const { withChild, noChildAlert } = useWithChild(origin, useCheckIfHasKid() || undefined)
  return (
    <>
      <WidgetRow {...props} onPress={withChild(onPress)} />
      {noChildAlert}
    </>
  )
}

export const WidgetRowWithNoPregnancy = ({
  origin,
  onPress,
  ...props
}: WidgetRowProps & { origin: PregnancyModalOrigin }) => {
  // This hook takes the handler at once and returns one ready to press, whereas `withChild` wraps
  // it afterwards.
  const { openWithPregnancy, noPregnancyAlert } = useWithPregnancy(origin, onPress)
  return (
    <>
      <WidgetRow {...props} onPress={openWithPregnancy} />
      {noPregnancyAlert}
    </>
  )
}
