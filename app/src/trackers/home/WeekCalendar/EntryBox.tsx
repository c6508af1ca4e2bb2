import { getSymbol } from "@/design/Icon/Icon"
import { toPen } from "@/design/legible"
import { colorTokens } from "@/design/tokens"
import { G, Path, Rect } from "@/platform/media/svg"
import { TILE_HEIGHT, TILE_WIDTH } from "./tiles"

export type WeekCalendarEntry = {
  /** Id of the tracker's record. */
  dataId: number | string
  /** Shares of the tile's height, from 0 to 1, that stay empty above and below the entry. */
  topPercentage: number
  bottomPercentage: number
  color?: string
  /** Two colours, the upper left one first, in place of `color`. */
  colors?: readonly [string, string]
  hasComment?: boolean
  commentIconColor?: string
}

const MARK_SIZE = 8
/** Side of the field on which symbols are drawn, upwards from 0. */
const SYMBOL_SIZE = 960

type SplitBoxProps = {
  x?: number
  y?: number
  width: number
  height: number
  colors: readonly [string, string]
}

/** A box in two colours, split from its upper right to its lower left corner. */
export const SplitBox = ({ x = 0, y = 0, width, height, colors }: SplitBoxProps) => (
  <>
    <Path d={`M${x} ${y}h${width}l${-width} ${height}z`} fill={toPen(colors[0])} />
    <Path
      d={`M${x + width} ${y + height}h${-width}l${width} ${-height}z`}
      fill={toPen(colors[1])}
    />
  </>
)

type EntryBoxProps = { entry: WeekCalendarEntry; xOffset: number; yOffset: number }

/** An entry, drawn on the tile whose upper left corner is given. */
export const EntryBox = ({ entry, xOffset, yOffset }: EntryBoxProps) => {
  const top = yOffset + entry.topPercentage * TILE_HEIGHT
  const height = (1 - entry.topPercentage - entry.bottomPercentage) * TILE_HEIGHT
  const box = { x: xOffset, y: top, width: TILE_WIDTH, height }
  const markLeft = xOffset + TILE_WIDTH - 10
  const markBottom = top + (height + MARK_SIZE) / 2
  const { primary, primaryInverse } = colorTokens.content
  // On a thin band the mark reaches beyond it, where only the dark colour is visible.
  const markColor = height < MARK_SIZE ? primary : (entry.commentIconColor ?? primaryInverse)
  return (
    <>
      {entry.colors ? (
        <SplitBox {...box} colors={entry.colors} />
      ) : (
        <Rect {...box} fill={toPen(entry.color ?? colorTokens.accent.lilac.secondary)} />
      )}
      {entry.hasComment && (
        <G transform={`translate(${markLeft} ${markBottom}) scale(${MARK_SIZE / SYMBOL_SIZE})`}>
          <Path d={getSymbol("info")} fill={markColor} />
        </G>
      )}
    </>
  )
}
