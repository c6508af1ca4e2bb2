/**
 * Keeps the rooms of the app apart: a room uses only itself and the rooms above it, packages that
 * reach into the device stay behind `platform/`, and no file imports itself in a circle. Two rules keep
 * the browser build whole: a value that changes is exported as a function, as the build would hand out
 * its first state, and a file that is imported for what it does alone is listed in `sideEffects`, as the
 * build would leave it out.
 */
import { existsSync, readFileSync } from "node:fs"
import path from "node:path"
import { globSync } from "tinyglobby"
import { APP, importsOf, isOwnFile, resolveImport, SOURCE } from "./appImports.ts"

const { sideEffects } = JSON.parse(readFileSync(path.join(APP, "package.json"), "utf8"))
const ACTING = globSync(sideEffects, { cwd: APP, absolute: true })

const ROOMS = [
  "platform",
  "domain",
  "store",
  "translations",
  "api",
  "analytics",
  "design",
  "navigation",
  "content",
  "trackers",
  "screens",
  "startup",
]

/** Packages that don't use the device, or that every screen needs. */
const OPEN_PACKAGES = [
  "react",
  "react-dom",
  "react-native",
  "react-native-safe-area-context",
  "@react-navigation/",
  "react-redux",
  "@reduxjs/toolkit",
  "@tanstack/react-query",
  "react-hook-form",
  "react-i18next",
  "i18next",
  "axios",
  "dayjs",
  "libphonenumber-js",
  "markdown-it",
  "qrcode",
  // Compiled at the place of use, to run on another thread.
  "react-native-gesture-handler",
  "react-native-reanimated",
  "react-native-worklets",
  "unicode-segmenter",
  "@qel/questionnaire",
  "@qel/chat-kit",
]

const isTest = (file: string) => /\.test\.tsx?$/.test(file) || file.includes("/testing/")
const roomOf = (file: string) => path.relative(SOURCE, file).split(path.sep)[0]
const short = (file: string) => path.relative(SOURCE, file)

const problems: string[] = []
const graph = new Map<string, string[]>()

for (const file of globSync(["**/*.{ts,tsx}"], { cwd: SOURCE, absolute: true })) {
  const room = roomOf(file)
  const rank = ROOMS.indexOf(room)
  if (file.includes(".web.") && !existsSync(file.replace(".web.", "."))) {
    problems.push(`${short(file)}: the phones' variant has to end in the same way, or is taken`)
  }
  if (rank < 0) problems.push(`${short(file)}: "${room}" is no room of the app`)
  if (!isTest(file) && /^export let /m.test(readFileSync(file, "utf8"))) {
    problems.push(`${short(file)}: an exported "let" has to become a function`)
  }
  const edges: string[] = []
  for (const { target, kind, isBare } of importsOf(file)) {
    if (!isOwnFile(target)) {
      const open = OPEN_PACKAGES.some(
        name => target === name || target.startsWith(`${name}${name.endsWith("/") ? "" : "/"}`),
      )
      if (!open && room !== "platform" && !isTest(file)) {
        problems.push(`${short(file)}: ${target} belongs behind platform/`)
      }
      continue
    }
    const found = resolveImport(file, target)
    if (!found) {
      problems.push(`${short(file)}: ${target} does not exist`)
      continue
    }
    if (kind === "static") edges.push(found)
    if (isBare && !isTest(file) && !ACTING.includes(found)) {
      problems.push(`${short(file)}: list ${short(found)} in the sideEffects of app/package.json`)
    }
    if (!isTest(file) && ROOMS.indexOf(roomOf(found)) > rank) {
      problems.push(`${short(file)}: ${room}/ may not use ${short(found)}`)
    }
  }
  graph.set(file, edges)
}

const done = new Set<string>()
const visit = (file: string, trail: string[]) => {
  const at = trail.indexOf(file)
  if (at >= 0) {
    problems.push(`circle: ${[...trail.slice(at), file].map(short).join(" > ")}`)
    return
  }
  if (done.has(file)) return
  for (const next of graph.get(file) ?? []) visit(next, [...trail, file])
  done.add(file)
}
for (const file of graph.keys()) visit(file, [])

for (const problem of problems) console.error(problem)
if (problems.length) process.exit(1)
console.log(`${graph.size} files keep to their rooms`)
