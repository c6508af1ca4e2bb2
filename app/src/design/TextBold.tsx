import { Text, type TextProps } from "./Text"

type BoldableFont = "bodyXl" | "bodyLg" | "bodyMd" | "bodySm" | "bodyXs"

export type TextBoldProps = Omit<TextProps, "children" | "font"> & {
  children: string
  font?: BoldableFont
}

/** Draws the parts between two `**` in bold. */
export const TextBold = ({ children, font = "bodyMd", numberOfLines, ...props }: TextBoldProps) => (
  <Text {...props} font={font} numberOfLines={numberOfLines}>
    {children.split("**").map((piece, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the pieces of one text never change places
      <Text key={place} {...props} font={place % 2 ? `${font}Bold` : font}>
        {piece}
      </Text>
    ))}
  </Text>
)
