/*
 * Runs arrangeScripts on a miniature build in a temporary folder, then checks either the
 * rearranged page and scripts or the error that ends the build. A table of script texts by name
 * describes an intact build, and a test passes in only what differs from it. The module numbers
 * are chosen so that the outcome can be followed by hand: 10 is needed at the start, 11 only by
 * one screen, and 12 by nobody.
 */
import assert from "node:assert/strict"
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs"
import { tmpdir } from "node:os"
import path from "node:path"
import { type TestContext, test } from "node:test"

import { arrangeScripts } from "./arrangeScripts.ts"

const SCRIPTS = "_expo/static/js/web"
/**
 * Has to be 32 hexadecimal digits: arrangeScripts swaps that part of a name for a digest, and cuts
 * it off to recognise a language.
 */
const HASH = "0123456789abcdef0123456789abcdef"
const address = (name: string) => `/${SCRIPTS}/${name}-${HASH}.js`
const define = (id: number, uses: unknown, body = "") =>
  `__d(function(g,r,i,a,m,e,d){${body}},${id},${JSON.stringify(uses)});\n`
const tag = (name: string) => `<script src="${address(name)}" defer></script>`

/**
 * Read from the app's folders, as arrangeScripts demands a script for each of them.
 */
const LANGUAGES = readdirSync(path.resolve(import.meta.dirname, "../app/src/translations"), {
  withFileTypes: true,
}).flatMap(entry => (entry.isDirectory() ? entry.name : []))

/** The bundler's output: the start imports a screen, and shares module 11 with another one. */
const BUILD: Record<string, string> = {
  "__expo-metro-runtime": "var runtime",
  __common: define(10, []) + define(11, [10]) + define(12, []),
  index: `${define(1, { 0: 2, 1: 3, paths: { 2: address("startState") } }, "r(d[1])(d[0],d.paths)")}${define(3, [])}__r(1);`,
  startState: define(2, [10]),
  entry: define(4, [10, 3]),
  DiaperScreen: define(5, [10, 11]),
  PlainScreen: define(6, [10]),
  ...Object.fromEntries(LANGUAGES.map((name, at) => [name, define(20 + at, [])])),
}
const PAGE = `<html><head></head><body>${["__expo-metro-runtime", "__common", "index"].map(tag).join("")}</body></html>`

/**
 * An entry in `changes` replaces the script of that name, or leaves it out if undefined. The
 * folder's removal is registered before arrangeScripts runs, so it also happens when that throws.
 */
const arrange = (t: TestContext, changes: Record<string, string | undefined> = {}, page = PAGE) => {
  const folder = mkdtempSync(path.join(tmpdir(), "arrange-"))
  t.after(() => rmSync(folder, { recursive: true }))
  mkdirSync(path.join(folder, SCRIPTS), { recursive: true })
  writeFileSync(path.join(folder, "index.html"), page)
  for (const [name, text] of Object.entries({ ...BUILD, ...changes }))
    if (text !== undefined) writeFileSync(path.join(folder, address(name)), text)
  arrangeScripts(folder)
  const read = (file: string) => readFileSync(path.join(folder, file), "utf8")
  return { read, files: readdirSync(path.join(folder, SCRIPTS)) }
}

test("the first screen gets one script, and a screen names what it shares with others", t => {
  const { read, files } = arrange(t)
  const html = read("index.html")
  const settings = JSON.parse(html.match(/= (\{"first":.*\})\n/)?.[1] ?? "")
  const idsIn = (file: string) => [...read(file).matchAll(/\},(\d+),/g)].map(([, id]) => Number(id))
  // Both first scripts use 10, so it moves in with them. Module 4 also uses 3, which stays out
  // because the start script already holds it.
  assert.deepEqual(idsIn(settings.firstScript), [2, 4, 10])
  assert.deepEqual(idsIn(settings.shared), [11, 12])
  assert.deepEqual(settings.users, [address("DiaperScreen")])
  assert.equal(settings.catalogs["en-US"], address("en-US"))
  assert.match(html, /<script type="module">__r\(1\);<\/script><\/body>/)
  assert.ok(!files.includes(path.basename(address("entry"))))
})

// Each row spoils one script. The unknown import(), for example, lists 5 under `paths`, but its
// empty body has no call that passes `d.paths`, so 5 can't be matched to an import.
for (const [fault, changes, message] of [
  ["a module in an unknown form", { PlainScreen: "__d(()=>{},6,deps);" }, /No module/],
  ["text around the modules", { __common: `var x;\n${BUILD.__common}` }, /No module/],
  ["an unknown import()", { startState: define(2, { 0: 5, paths: { 5: "/x" } }) }, /imports 5/],
  ["a module that is nowhere", { PlainScreen: define(6, [99]) }, /uses module 99/],
  ["a missing script", { entry: undefined }, /no script entry/],
  ["a missing language", { "es-MX": undefined }, /no texts for es-MX/],
  ["texts that use a module of other screens", { en: define(60, [11]) }, /texts for en/],
  ["nothing that starts the app", { index: define(1, []) }, /starts nothing/],
] as const)
  test(`${fault} ends the build`, t => {
    assert.throws(() => arrange(t, changes), message)
  })

for (const [fault, page] of [
  ["a page without a head", PAGE.replace("<head></head>", "")],
  ["a page that starts with two scripts", PAGE.replace("</body>", `${tag("entry")}</body>`)],
])
  test(`${fault} ends the build`, t => {
    assert.throws(() => arrange(t, {}, page), /Has the bundler changed/)
  })
