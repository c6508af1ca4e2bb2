/*
 * Shows a short label on a rounded, tinted box, with an optional icon or avatar before it. The
 * size picks font and icon together, and muted swaps the accent colours for quiet ones. The box is
 * a Pressable, so without a press handler it is no button.
 */
import type { ReactNode } from "react"
import { Avatar, type AvatarProps } from "./Avatar"
import type { ContentColor } from "./colors"
import { Icon, type IconProps } from "./Icon/Icon"
import { Pressable, type PressableProps } from "./Pressable"
import { Stack } from "./Stack"
import { Text, type TextProps } from "./Text"

/**
 * Font and icon size belong together: "sm" gives bodyXs with an icon of 10.
 */
const SIZES = { md: { font: "tag", icon: 12 }, sm: { font: "bodyXs", icon: 10 } } as const

export type TagProps = Omit<PressableProps, "children"> &
  Pick<TextProps, "numberOfLines" | "decorationLine"> & {
    label: ReactNode
    size?: keyof typeof SIZES
    muted?: boolean
    leftComponent?: ({ type: "icon" } & IconProps) | ({ type: "avatar" } & AvatarProps)
  }

type LeftProps = Required<Pick<TagProps, "leftComponent">> & { size: number; color: ContentColor }

const TagLeft = ({ leftComponent, size, color }: LeftProps) => {
  if (leftComponent.type === "icon") {
    // The type only tells the two kinds apart and is taken out before the rest is passed on. Size
    // and colour follow the spread, so the tag's own win.
    const { type, ...icon } = leftComponent
    return (
      <Stack paddingTop={3} paddingBottom={1}>
        <Icon {...icon} size={size} color={color} />
      </Stack>
    )
  }
  const { type, ...avatar } = leftComponent
  // The fallback comes before the spread and can be replaced; the size comes after it and can't.
  return type === "avatar" ? <Avatar fallback="placeholder" {...avatar} size="xxs" /> : null
}

export const Tag = ({
  label,
  size = "md",
  accent,
  muted,
  numberOfLines,
  decorationLine,
  leftComponent,
  ...props
}: TagProps) => {
  const { font, icon } = SIZES[size]
  const color = muted ? "secondary" : "accentPrimary"
  // The caller's props follow the defaults and may replace spacing, colour or radius. The label
  // may shrink, so a long one gives way within the row.
  return (
    <Pressable
      direction="row"
      gap={4}
      align="center"
      paddingHorizontal={6}
      paddingVertical={4}
      color={muted ? "subtle" : "accentTertiary"}
      accentScope={accent}
      radius="sm"
      {...props}
    >
      {leftComponent && <TagLeft leftComponent={leftComponent} size={icon} color={color} />}
      <Text
        font={font}
        color={color}
        numberOfLines={numberOfLines}
        decorationLine={decorationLine}
        style={{ flexShrink: 1 }}
      >
        {label}
      </Text>
    </Pressable>
  )
}
