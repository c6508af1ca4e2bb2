/*
 * An IconButton in the role of a switch; callers may replace role and checked state, but the icon
 * follows isPlaying.
 */
import { IconButton, type IconButtonProps } from "./IconButton"

type PlayButtonProps = Omit<IconButtonProps, "name"> & { isPlaying: boolean }

/** Plays and pauses; its label names what. */
export const PlayButton = ({ isPlaying, ...props }: PlayButtonProps) => (
  <IconButton
    role="switch"
    aria-checked={isPlaying}
    {...props}
    name={isPlaying ? "pause_fill" : "play_arrow_fill"}
  />
)
