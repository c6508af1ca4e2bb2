/*
 * Draws 360 dots as one path, numbered row by row: index 25 is the second dot of the second row.
 * It is memoized, so it renders again only for another canvas object.
 */
import { memo } from "react"

import { colorTokens } from "@/design/tokens"
import { Path } from "@/platform/media/svg"
import { dotsPath, type Size } from "../geometry"

const COLUMNS = 24
const ROWS = 15
/**
 * The stroke is twice this wide.
 */
const RADIUS = 1.5

/** The dots behind the columns of a week. */
export const DotGrid = memo(({ canvas }: { canvas: Size }) => (
  <Path
    d={dotsPath(
      Array.from({ length: COLUMNS * ROWS }, (_, index) => ({
        x: RADIUS / 2 + (index % COLUMNS) * (canvas.width / COLUMNS + 1),
        y: RADIUS / 2 + Math.floor(index / COLUMNS) * (canvas.height / ROWS + 1),
      })),
    )}
    stroke={colorTokens.surface.subtle}
    strokeWidth={2 * RADIUS}
    strokeLinecap="round"
  />
))
