import { IconButton, type IconButtonProps } from "./IconButton"

/** Leads to an explanation of what stands beside it. */
export const MoreInfo = (props: Omit<IconButtonProps, "name" | "variant">) => (
  <IconButton {...props} variant="ghost" name="help" />
)
