import { useState } from "react"

import { useCheckIfPregnant } from "@/api/content/categories"
import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Pictogram, type PictogramName } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import type { AccentName } from "@/design/tokens"
import { useAppSelector } from "@/store/hooks"

import { type ModalOrigin, NoChildModal, useCheckIfHasKid } from "@/trackers/child/NoChildModal"
import { NoPregnancyModal, type PregnancyModalOrigin } from "./NoPregnancyModal"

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

export const WidgetRowWithNoChild = ({
  origin,
  onPress,
  ...props
}: WidgetRowProps & { origin: ModalOrigin }) => {
  const hasKid = useCheckIfHasKid()
  const [missing, setMissing] = useState<ModalOrigin>()
  return (
    <>
      <WidgetRow {...props} onPress={() => (hasKid ? onPress() : setMissing(origin))} />
      <NoChildModal origin={missing} close={() => setMissing(undefined)} />
    </>
  )
}

export const WidgetRowWithNoPregnancy = ({
  origin,
  onPress,
  ...props
}: WidgetRowProps & { origin: PregnancyModalOrigin }) => {
  const isPregnant = useCheckIfPregnant()
  const hasPrevious = useAppSelector(({ user }) => !!user.data.previousPregnancy)
  const [missing, setMissing] = useState<PregnancyModalOrigin>()
  return (
    <>
      <WidgetRow {...props} onPress={() => (isPregnant ? onPress() : setMissing(origin))} />
      <NoPregnancyModal
        origin={missing}
        close={() => setMissing(undefined)}
        previousPregnancy={hasPrevious}
        onPressSecondary={hasPrevious ? onPress : undefined}
      />
    </>
  )
}
