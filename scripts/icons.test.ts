/*
 * Compares each symbol file on disk with a fresh drawing and writes nothing, so a forgotten run
 * fails.
 */
import assert from "node:assert/strict"
import { readFileSync } from "node:fs"
import { test } from "node:test"

import { drawSymbols } from "./icons.ts"

test("the first screens bring their icons along", () => {
  for (const [file, text] of Object.entries(drawSymbols()))
    assert.ok(readFileSync(file, "utf8") === text, `${file} is out of date: run \`npm run icons\``)
})
