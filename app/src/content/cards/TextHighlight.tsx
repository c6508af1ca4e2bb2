import type { ContentColor } from "@/design/colors"
import { Text, type TextProps } from "@/design/Text"

export type TextHighlightProps = Omit<TextProps, "children"> & {
  children: string
  highlightColor: ContentColor
}

/** Draws the parts between two `**` in a colour of their own. */
export const TextHighlight = ({ children, highlightColor, ...props }: TextHighlightProps) => (
  <Text {...props}>
    {(children ?? "").split("**").map((piece, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the pieces of one text never change places
      <Text key={place} font="inherit" color={place % 2 ? highlightColor : "inherit"}>
        {piece}
      </Text>
    ))}
  </Text>
)

type ContentCardTitleProps = Omit<TextProps, "children"> & {
  title: string
  /** Shown instead, with what was searched for in colour. */
  withSearchTitle?: string
}

export const ContentCardTitle = ({ title, withSearchTitle, ...props }: ContentCardTitleProps) => (
  <TextHighlight font="h3" numberOfLines={3} highlightColor="accentPrimaryHeavyContrast" {...props}>
    {withSearchTitle ?? title}
  </TextHighlight>
)
