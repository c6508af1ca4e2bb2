/** Reads what the app's files import. */
import { existsSync, readFileSync } from "node:fs"
import path from "node:path"

export const APP = path.resolve(import.meta.dirname, "../app")
export const SOURCE = path.join(APP, "src")

interface Import {
  target: string
  kind: "static" | "type" | "lazy"
  /** Imported only for its side effects. */
  isBare?: boolean
}

export const importsOf = (file: string): Import[] => {
  const text = readFileSync(file, "utf8").replace(/^\s*(\/?\*|\/\/).*$/gm, "")
  const found: Import[] = []
  const statement = /^\s*(?:import|export)\s+(type\s+)?([\w*{][^"';]*?\sfrom\s+)?["']([^"']+)["']/gm
  for (const [, type, names, target] of text.matchAll(statement)) {
    found.push({ target, kind: type ? "type" : "static", isBare: !names })
  }
  for (const [, target] of text.matchAll(/\b(?:import|require)\(\s*["']([^"']+)["']/g)) {
    found.push({ target, kind: "lazy" })
  }
  return found
}

export const isOwnFile = (target: string) => target.startsWith(".") || target.startsWith("@/")

const ENDINGS = [".ts", ".tsx", "", ".json", "/index.ts"]

/** The file of the app behind an import; in the browser build its own variant, if there is one. */
export const resolveImport = (from: string, target: string, inBrowser = false) => {
  const base = target.startsWith("@/")
    ? path.join(SOURCE, target.slice(2))
    : path.resolve(path.dirname(from), target)
  return [...(inBrowser ? [".web.ts", ".web.tsx"] : []), ...ENDINGS]
    .map(ending => base + ending)
    .find(file => existsSync(file) && path.extname(file) !== "")
}
