/*
 * Draws the rounded labels of a slide in three layers. `StoryTargetTag` chooses by the type of the
 * target, `StoryPersonTag` adds an avatar and the wording for a child or the user, and `StoryTag`
 * draws the pill itself.
 */
import type { ReactNode } from "react"
import { useTranslation } from "react-i18next"
import type { StyleProp, TextStyle, ViewStyle } from "react-native"

import { Avatar } from "@/design/Avatar"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import type { StoryTarget } from "../feed/storyItems"

interface StoryTagProps {
  label: string
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  leftComponent?: ReactNode
}

/**
 * The label stays on one line and shrinks to leave room for `leftComponent`. The caller's styles
 * come last, so they win over the defaults.
 */
export const StoryTag = ({ label, style, textStyle, leftComponent }: StoryTagProps) => (
  <Stack.Row
    color="primary"
    radius="round"
    minHeight={32}
    minWidth={80}
    paddingHorizontal={12}
    align="center"
    justify="center"
    gap={4}
    style={style}
  >
    {leftComponent}
    <Text
      font="bodyMdBold"
      color="accentPrimary"
      numberOfLines={1}
      style={[{ flexShrink: 1 }, textStyle]}
    >
      {label}
    </Text>
  </Stack.Row>
)

interface StoryPersonTagProps {
  type: "child" | "user"
  target: { firstName?: string; image?: string }
  style?: StyleProp<ViewStyle>
}

/**
 * The pill is at most 200 wide and its text 152, which leaves 48: 12 for the right padding, 4 for
 * the gap and 32 for the avatar, which starts at the edge as the left padding is 0. Only a child's
 * label contains the name; for the user, the name just gives the initial.
 */
export const StoryPersonTag = ({ type, target, style }: StoryPersonTagProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "HOME.STORIES.GLOBAL.TARGET" })
  const isChild = type === "child"
  return (
    <StoryTag
      label={isChild ? t("CHILD", { name: target.firstName }) : t("USER")}
      style={[{ paddingLeft: 0, maxWidth: 200 }, style]}
      textStyle={{ maxWidth: 152 }}
      leftComponent={
        <Avatar
          size="sm"
          color="accentSecondary"
          picture={target.image}
          fallback={isChild ? "placeholder" : "initials"}
          initials={target.firstName?.charAt(0)}
          style={{ transform: [{ scale: 0.8 }] }}
        />
      }
    />
  )
}

/** Tells whom a content is for. Nothing if that is one of several children. */
export const StoryTargetTag = ({ target }: { target: StoryTarget }) => {
  const { t } = useTranslation("translation", { keyPrefix: "HOME.STORIES.GLOBAL.TARGET" })
  // Handled first, since a pregnancy has no person to show. After this line the type can only be
  // one that `StoryPersonTag` accepts.
  if (target.type === "pregnancy") return <StoryTag label={t("PREGNANCY")} />
  return target.meta ? <StoryPersonTag type={target.type} target={target.meta} /> : null
}
