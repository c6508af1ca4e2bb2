import { Text, type TextProps } from "./Text"

/** The shown pieces of a text in which `*colour*` colours what follows it. */
export const splitColors = (text: string) => {
  const pieces = text.split("*")
  return pieces
    .map((piece, place) => ({ piece, color: pieces[place - 1] }))
    .filter((_, place) => place % 2 === 0)
}

export const TextColor = ({
  children,
  ...props
}: Omit<TextProps, "children"> & { children: string }) => (
  <Text {...props}>
    {splitColors(children).map(({ piece, color }, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the pieces of one text never change places
      <Text key={place} {...props} style={[props.style, color ? { color } : null]}>
        {piece}
      </Text>
    ))}
  </Text>
)
