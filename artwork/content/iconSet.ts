/*
 * Reads the icon set once, when the module is loaded, and hands out single drawings from it by
 * name, recoloured on request. The license text goes along for whoever writes such drawings to
 * files.
 */
import { readFileSync } from "node:fs"
import { fileURLToPath } from "node:url"

const SET = "@iconify-json/fluent-emoji-flat"

/**
 * Without the installed package this already fails on import, before any drawing is asked for.
 */
const { icons }: { icons: Record<string, { body: string }> } = JSON.parse(
  readFileSync(fileURLToPath(import.meta.resolve(`${SET}/icons.json`)), "utf8"),
)

/** A drawing of the icon set on 32 x 32, with other colours where they are named. */
export const takeFromSet = (name: string, colors: Record<string, string> = {}) => {
  // A wrong name stops the run instead of leaving an empty picture.
  const icon = icons[name]
  if (!icon) throw new Error(`The icon set has no "${name}".`)
  // Only colours of six hex digits are found. They are looked up in small letters, so the keys of
  // `colors` must be written that way: "#ff0000" also replaces "#FF0000", but a key in capitals is
  // never found. Colours without a key stay as they are.
  return icon.body.replace(/#[0-9a-f]{6}/gi, color => colors[color.toLowerCase()] ?? color)
}

/** The set's license wants to stand beside what is taken from it. */
export const LICENSE = `Pictures of foods, of the baby's sizes and of themes are taken from Fluent Emoji Flat (${SET}).

MIT License

Copyright (c) Microsoft Corporation.

Permission is hereby granted, free of charge, to any person obtaining a copy
of this software and associated documentation files (the "Software"), to deal
in the Software without restriction, including without limitation the rights
to use, copy, modify, merge, publish, distribute, sublicense, and/or sell
copies of the Software, and to permit persons to whom the Software is
furnished to do so, subject to the following conditions:

The above copyright notice and this permission notice shall be included in all
copies or substantial portions of the Software.

THE SOFTWARE IS PROVIDED "AS IS", WITHOUT WARRANTY OF ANY KIND, EXPRESS OR
IMPLIED, INCLUDING BUT NOT LIMITED TO THE WARRANTIES OF MERCHANTABILITY,
FITNESS FOR A PARTICULAR PURPOSE AND NONINFRINGEMENT. IN NO EVENT SHALL THE
AUTHORS OR COPYRIGHT HOLDERS BE LIABLE FOR ANY CLAIM, DAMAGES OR OTHER
LIABILITY, WHETHER IN AN ACTION OF CONTRACT, TORT OR OTHERWISE, ARISING FROM,
OUT OF OR IN CONNECTION WITH THE SOFTWARE OR THE USE OR OTHER DEALINGS IN THE
SOFTWARE.
`
