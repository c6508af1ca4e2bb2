import { IconButton, type IconButtonProps } from "./IconButton"

/** A button that opens an explanation. */
export const MoreInfo = (props: Omit<IconButtonProps, "name" | "variant">) => (
  <IconButton {...props} variant="ghost" name="help" />
)
