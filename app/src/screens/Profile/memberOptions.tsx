/*
 * Provides the rows and buttons with which a user picks or adds a family member. The pregnancy and
 * child rows share one card layout and differ only in their picture. The add button comes in two
 * layers: a plain one that is told what to show, and one that finds out whether the user is
 * pregnant and picks the label and action from that.
 */
import { useRoute } from "@react-navigation/native"
import type { PropsWithChildren } from "react"
import { useTranslation } from "react-i18next"

import { useCheckIfPregnant } from "@/api/content/categories"
import { Button } from "@/design/Button"
import { Card } from "@/design/Card"
import { Image, type ImageSource } from "@/design/Image"
import { Pictogram } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"

import { PregnancyBadge } from "./PregnancyBadge"

/**
 * The children are the picture in front of the label.
 */
type MemberOptionProps = PropsWithChildren<{ label: string; onPress: () => void }>

/**
 * The label is both the visible text and the accessible name of the whole card, so a screen reader
 * doesn't depend on the picture.
 */
const MemberOption = ({ label, onPress, children }: MemberOptionProps) => (
  <Card
    onPress={onPress}
    aria-label={label}
    direction="row"
    align="center"
    gap={12}
    paddingHorizontal={16}
    paddingVertical={12}
  >
    {children}
    <Text font="bodyMdBold" grow>
      {label}
    </Text>
  </Card>
)

export const PregnancyOption = ({ onPress }: { onPress: () => void }) => {
  const { t } = useTranslation()
  return (
    <MemberOption label={t("PROFILE.FUTURE_CHILD")} onPress={onPress}>
      <PregnancyBadge size={48} />
    </MemberOption>
  )
}

type ChildOptionProps = { avatar?: ImageSource; firstName: string; onPress: () => void }

/**
 * The round frame clips the photo, which fills it by cropping instead of stretching. A child
 * without a photo gets a pictogram of the same size, so the rows stay aligned.
 */
export const ChildOption = ({ avatar, firstName, onPress }: ChildOptionProps) => (
  <MemberOption label={firstName} onPress={onPress}>
    <Stack width={48} height={48} radius="round" overflow="hidden">
      {avatar ? (
        <Image source={avatar} size={48} contentFit="cover" />
      ) : (
        <Pictogram name="ChildBadge" size={48} />
      )}
    </Stack>
  </MemberOption>
)

type AddMemberOptionUIProps = { onPress: () => void; childOnly: boolean }

/**
 * Takes the state as a prop and uses no route or request, so it can be rendered outside a screen.
 */
export const AddMemberOptionUI = ({ onPress, childOnly }: AddMemberOptionUIProps) => {
  const { t } = useTranslation()
  // The label must match what the press does: with childOnly it promises only a child, else a
  // child or a pregnancy.
  const label = childOnly ? "ADD_KID.BUTTONS.ADD_KID" : "ADD_KID.BUTTONS.ADD_KID_OR_PREGNANCY"
  return <Button variant="ghost" label={t(label)} onPress={onPress} />
}

/**
 * Adds a family member. Pregnant users can only add a child, so they don't get the sheet with
 * options.
 */
export const AddMemberOption = ({ onPress }: { onPress: () => void }) => {
  // The name of the current screen goes along as the origin, so this component has to be rendered
  // inside a screen.
  const { name } = useRoute()
  const isPregnant = useCheckIfPregnant()
  const addChild = () => navigate(COMMON_SCREEN_STACK.ADD_KID_SCREEN, { originScreen: name })
  // A pregnant user goes straight to the form for a child. For others, onPress has to open the
  // choice between child and pregnancy.
  return <AddMemberOptionUI childOnly={isPregnant} onPress={isPregnant ? addChild : onPress} />
}
