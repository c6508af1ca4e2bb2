/*
 * Leads a parent to the child that a programme needs, with one of three views: a programme for a
 * newborn, a parent without children, or a choice among the children there are. Linking a child
 * and adding one both head for the redirection screen, which reads the programme anew and decides
 * on the next step. The slug and therapyItemId therefore travel along on either way.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { useWhenInFront } from "@/api/http/screenFocus"
import { useTherapyItemAssociateChild } from "@/api/therapies"
import { Button } from "@/design/Button"
import { Card } from "@/design/Card"
import { Icon, type IconName } from "@/design/Icon/Icon"
import { usePopup } from "@/design/overlays/Popup"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK, THERAPY_STACK } from "@/navigation/routes"
import { useSelectCurrentChildren } from "@/store/slices/user"

import { replaceTherapy } from "../openTherapy"
import type { TherapyItemId } from "../register"
import { ListTile } from "./ListTile"

/**
 * Shared by the views below, so their keys are relative: t("LABEL_INITIAL") reads
 * THERAPY.DEFAULT.PRE_PROGRAM.LABEL_INITIAL.
 */
const KEYS = { keyPrefix: "THERAPY.DEFAULT.PRE_PROGRAM" }

/**
 * The circle behind the text is 192 wide and pushed 64 past the right and bottom edges, which
 * leaves 128 of it within the card in both directions.
 */
const InfoCard = ({
  title,
  description,
  icon,
}: Record<"title" | "description", string> & { icon: IconName }) => (
  <Card alignSelf="stretch" padding={24} gap={16}>
    <Stack.Absolute
      right={-64}
      bottom={-64}
      width={192}
      height={192}
      radius="round"
      accent="lilac"
      color="accentTertiary"
    />
    <Text font="h3" role="heading">
      {title}
    </Text>
    <Stack.Row align="center" gap={16}>
      <Text grow>{description}</Text>
      <Icon name={icon} size={72} accent="lilac" color="accentPrimary" />
    </Stack.Row>
  </Card>
)

interface MissingChildProps {
  onPressAddChild: () => void
  /**
   * Becomes the ending of four translation keys: "INITIAL" asks for LABEL_INITIAL, CTA_INITIAL,
   * INFO_CARD.LABEL_INITIAL and INFO_CARD.DETAILS_INITIAL. A new variant needs these four texts.
   */
  variant: "INITIAL" | "WITH_NO_CHILD"
  icon: IconName
}

const MissingChild = ({ onPressAddChild, variant, icon }: MissingChildProps) => {
  const { t } = useTranslation("translation", KEYS)
  return (
    <Stack gap={32} padding={24}>
      <Text font="h1" align="center" role="heading">
        {t(`LABEL_${variant}`)}
      </Text>
      <Button size="lg" alignSelf="stretch" label={t(`CTA_${variant}`)} onPress={onPressAddChild} />
      <InfoCard
        title={t(`INFO_CARD.LABEL_${variant}`)}
        description={t(`INFO_CARD.DETAILS_${variant}`)}
        icon={icon}
      />
    </Stack>
  )
}

type AddChild = Pick<MissingChildProps, "onPressAddChild">

const ContentInitial = (props: AddChild) => (
  <MissingChild {...props} variant="INITIAL" icon="custom:bell" />
)

const ContentWithNoChild = (props: AddChild) => (
  <MissingChild {...props} variant="WITH_NO_CHILD" icon="custom:baby_sleeping" />
)

interface FollowedProgram {
  slug: string
  therapyItemId: TherapyItemId
}

const ContentWithChildren = ({
  onPressAddChild,
  slug,
  therapyItemId,
}: FollowedProgram & AddChild) => {
  const { t } = useTranslation("translation", KEYS)
  const showPopup = usePopup()
  const children = useSelectCurrentChildren()
  // The first child is chosen in advance. useState reads this value on the first render only, so a
  // later change of the list doesn't move the choice; linkChildToProgram has to look the id up
  // again.
  const [selectedId, setSelectedId] = useState(children[0]?.id)
  const { mutateAsync, isPending } = useTherapyItemAssociateChild()
  const whenInFront = useWhenInFront()

  const linkChildToProgram = async () => {
    // The other parent may have removed the child meanwhile.
    const child = children.find(({ id }) => id === selectedId)
    // Also reached when no id was ever chosen. Returning here keeps the request from being sent
    // for a child that has left the list.
    if (!child) return showPopup(t("POPUP.ERROR_CHILD_MISSING"), "error")
    // Success and failure become true and false, so a rejected request doesn't throw out of the
    // press handler: the parent stays on this view with the same choice and can press again.
    const isLinked = await whenInFront(mutateAsync({ therapyItemId, childId: child.id })).then(
      () => true,
      () => false,
    )
    // Replaces this screen rather than opening one on top, so that going back doesn't return to a
    // choice that has been made.
    if (isLinked) replaceTherapy(THERAPY_STACK.REDIRECTION_SCREEN, { slug, therapyItemId })
  }

  return (
    <Stack grow gap={24} padding={24}>
      <Text font="h1" align="center" role="heading">
        {t("LABEL_WITH_CHILDREN")}
      </Text>
      <Stack grow gap={16}>
        {children.map(({ id, firstName, image }) => (
          <ListTile
            key={id}
            label={firstName}
            image={image}
            pictogramName="ChildBadge"
            selected={id === selectedId}
            onPress={() => setSelectedId(id)}
          />
        ))}
      </Stack>
      <Stack gap={8}>
        <Button
          testID="linkChild"
          size="lg"
          alignSelf="stretch"
          label={t("CTA_WITH_CHILDREN")}
          isLoading={isPending}
          onPress={linkChildToProgram}
        />
        <Button
          variant="ghost"
          size="lg"
          label={t("CTA_WITH_CHILDREN_ALT")}
          onPress={onPressAddChild}
        />
      </Stack>
    </Stack>
  )
}

/** Asks for the child that a programme is for. */
export const ChildChoice = ({
  slug,
  therapyItemId,
  isForNewborn,
}: FollowedProgram & {
  /** Waits for a child that is to be born, whoever is there already. */
  isForNewborn: boolean
}) => {
  const hasChild = useSelectCurrentChildren().length > 0
  // The screen for adding a child gets the redirection screen as its target, with the params that
  // one needs, and this step as its origin.
  const onPressAddChild = () =>
    navigate(COMMON_SCREEN_STACK.ADD_KID_SCREEN, {
      targetScreen: THERAPY_STACK.REDIRECTION_SCREEN,
      targetParams: { slug, therapyItemId },
      originScreen: THERAPY_STACK.PREPROGRAM_SCREEN,
    })
  // Must come before the check for children: a parent of two who follows a newborn programme is
  // still asked for the child to come, not offered the two.
  if (isForNewborn) return <ContentInitial onPressAddChild={onPressAddChild} />
  if (!hasChild) return <ContentWithNoChild onPressAddChild={onPressAddChild} />
  return (
    <ContentWithChildren
      slug={slug}
      therapyItemId={therapyItemId}
      onPressAddChild={onPressAddChild}
    />
  )
}
