/** The app's icons and the picture of its launch screen, from the word mark. */
import { mkdirSync } from "node:fs"
import path from "node:path"
import { OUTLINE, WORD_MARK } from "../../app/src/design/wordMarkShape.ts"
import { withPage } from "../browser.ts"

const OUTPUT = path.resolve(import.meta.dirname, "../../app/assets")

/** The colours of app/src/design/tokens.ts. */
const INK = "#073735"
const LILAC = "#AB8BE0"
const PAPER = "#F8F2E9"
const WHITE = "#FFFFFF"

const DOT = { radius: 10, room: 24, y: 96.5 }
const MARK_WIDTH = WORD_MARK.width + DOT.room

/** The word mark with its dot. The splash first shows only its beginning. */
const mark = (shown = WORD_MARK.width, color = INK, dotColor = LILAC) => `
  <svg x="0" y="0" width="${shown}" height="${WORD_MARK.height}"><path d="${OUTLINE}" fill="${color}"/></svg>
  <circle cx="${shown + DOT.room / 2}" cy="${DOT.y}" r="${DOT.radius}" fill="${dotColor}"/>`

interface Picture {
  size: number
  /** The share of the width that the mark takes. */
  share: number
  background?: string
  color?: string
  dotColor?: string
}

/** A square with the mark in its middle. */
const icon = ({ size, share, background = "none", color, dotColor }: Picture) => {
  const side = MARK_WIDTH / share
  const [x, y] = [(MARK_WIDTH - side) / 2, (WORD_MARK.height - side) / 2]
  return {
    width: size,
    height: size,
    svg: `<svg width="${size}" height="${size}" viewBox="${x} ${y} ${side} ${side}">
      <rect x="${x}" y="${y}" width="${side}" height="${side}" fill="${background}"/>
      ${mark(WORD_MARK.width, color, dotColor)}</svg>`,
  }
}

const LAUNCH = { shown: 92, scale: 4 }
const launchWidth = LAUNCH.shown + DOT.room

const launchPicture = {
  width: launchWidth * LAUNCH.scale,
  height: WORD_MARK.height * LAUNCH.scale,
  svg: `<svg width="100%" height="100%" viewBox="0 0 ${launchWidth} ${WORD_MARK.height}">
    ${mark(LAUNCH.shown)}</svg>`,
}

const PICTURES = {
  icon: icon({ size: 1024, share: 0.68, background: PAPER }),
  // Android cuts its own shape out of the middle two thirds.
  "icon-foreground": icon({ size: 1024, share: 0.46 }),
  "icon-monochrome": icon({ size: 1024, share: 0.46, color: WHITE, dotColor: WHITE }),
  "notification-icon": icon({ size: 96, share: 0.96, color: WHITE, dotColor: WHITE }),
  favicon: icon({ size: 48, share: 0.9, background: PAPER }),
  launch: launchPicture,
}

export const drawAppIcons = () =>
  withPage(async page => {
    mkdirSync(OUTPUT, { recursive: true })
    for (const [name, { width, height, svg }] of Object.entries(PICTURES)) {
      await page.setViewportSize({ width, height })
      await page.setContent(`<style>body { margin: 0 } svg { display: block }</style>${svg}`)
      await page.screenshot({ path: path.join(OUTPUT, `${name}.png`), omitBackground: true })
    }
  })
