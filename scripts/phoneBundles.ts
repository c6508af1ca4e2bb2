/**
 * Builds the scripts of both phones, and tries them: Hermes compiles them, they use no name that it
 * doesn't know, and they run until the first screen stands. `phoneBundles.ts FOLDER` says where to.
 */
import { spawn, spawnSync } from "node:child_process"
import { readdirSync, readFileSync } from "node:fs"
import { createRequire } from "node:module"
import path from "node:path"
import { createPhone } from "./phoneContext.ts"
import { expoEnvironment } from "./webBuild.ts"

const PLATFORMS = ["android", "ios"]
const FIRST_TEXT = "Log in"
const LONGEST_START = 60_000

/** Provided by React Native and Expo. */
const GIVEN = `AbortSignal DOMException ErrorUtils FileReader FormData Intl Promise ReadableStream Response
  TextDecoder TextEncoder TransformStream URLSearchParams WritableStream XMLHttpRequest btoa
  cancelAnimationFrame cancelIdleCallback clearImmediate clearInterval clearTimeout fetch
  nativeFabricUIManager performance requestAnimationFrame setImmediate setInterval setTimeout`

/** Libraries only check whether these exist, or use them in browsers. */
const ASKED = `CSSConditionRule CSSGroupingRule CSSMediaRule CSSRule CSSSupportsRule DOMError DOMParser
  Document ErrorEvent HTMLCanvasElement HTMLElement HTMLFormElement HTMLImageElement Image ImageData
  MouseEvent MutationObserver Node PerformanceEventTiming PerformanceObserver ProgressEvent
  REACT_NAVIGATION_DEVTOOLS WebTransport XRWebGLLayer addEventListener createImageBitmap crypto customElements
  getComputedStyle indexedDB isSecureContext jest matchMedia`

/** `platform/media/stageView.tsx` provides it. */
const REPLACED = "FinalizationRegistry"

/**
 * The lists above span several lines, so they are split at any run of white space, line breaks
 * included.
 */
const KNOWN = new Set(`${GIVEN} ${ASKED} ${REPLACED}`.split(/\s+/))

const HERMES = path.join(
  path.dirname(createRequire(import.meta.url).resolve("hermes-compiler/package.json")),
  "hermesc",
  { darwin: "osx-bin/hermesc", win32: "win64-bin/hermesc.exe" }[process.platform as string] ??
    "linux64-bin/hermesc",
)

/** Compiles a script; returns the names that are defined nowhere. */
const compile = (file: string) =>
  new Promise<string[]>((resolve, reject) => {
    // Hermes reports undeclared names on stderr even when it succeeds, so that stream is collected
    // in either case and searched once the compiler has closed.
    const compiler = spawn(HERMES, ["-O0", "-emit-binary", "-out", `${file}.hbc`, file])
    let output = ""
    compiler.stderr.on("data", part => {
      output += part
    })
    compiler.on("error", reject)
    // A promise settles once: after a refusal, the resolve below has no effect. The set drops a
    // name that Hermes reports at several places.
    compiler.on("close", code => {
      if (code) reject(new Error(`Hermes refuses ${file}:\n${output.slice(0, 2000)}`))
      const names = output.matchAll(/the variable "([^"]+)" was not declared/g)
      resolve([...new Set([...names].map(([, name]) => name))])
    })
  })

/**
 * Collected instead of thrown, so that one run reports the problems of both platforms.
 */
const failures: string[] = []

/** Runs a script until the first screen is rendered. */
const start = async (file: string, platform: string) => {
  // Joins the parts like a console would, with the stack in place of an error that has one. `void`
  // makes it return undefined, so `start` can return its result directly.
  const fail = (...parts: unknown[]) =>
    void failures.push(
      `${platform}: ${parts.map(part => (part instanceof Object && "stack" in part ? part.stack : part)).join(" ")}`,
    )
  // What the script throws in timers or promises surfaces in this process, not in the `try` below.
  // The listeners of the previous platform are replaced, or its name would stand before this one's
  // errors too.
  process.removeAllListeners("uncaughtException").on("uncaughtException", fail)
  process.removeAllListeners("unhandledRejection").on("unhandledRejection", fail)
  const phone = createPhone(fail)
  const isThere = () => phone.getTexts().includes(FIRST_TEXT)
  // Taken before the script runs, so its own evaluation counts towards the minute.
  const end = Date.now() + LONGEST_START
  try {
    phone.start(readFileSync(file, "utf8"), platform)
  } catch (error) {
    return fail(error)
  }
  // The script's timers share this process's event loop, so each pause also lets the app go on
  // rendering.
  while (!isThere() && Date.now() < end) await new Promise(resolve => setTimeout(resolve, 100))
  if (!isThere())
    fail(`The first screen never came. On show: ${phone.getTexts().join(" | ") || "nothing"}`)
}

/**
 * Made absolute here, because the export below runs in another working directory.
 */
const folder = path.resolve(process.argv[2])
const { status } = spawnSync(
  "npx",
  ["expo", "export", "--no-bytecode", "--output-dir", folder].concat(
    PLATFORMS.flatMap(platform => ["--platform", platform]),
  ),
  { cwd: path.resolve(import.meta.dirname, "../app"), env: expoEnvironment(), stdio: "inherit" },
)
if (status !== 0) process.exit(1)

for (const platform of PLATFORMS) {
  const scripts = path.join(folder, "_expo/static/js", platform)
  const file = path.join(scripts, readdirSync(scripts).find(name => name.endsWith(".js")) ?? "")
  // The compiler is a process of its own and works while the script runs here. `start` records its
  // failures instead of rejecting, and gives no result to unpack.
  const [names] = await Promise.all([compile(file), start(file, platform)])
  for (const name of names.filter(name => !KNOWN.has(name)))
    failures.push(
      `${platform}: Hermes doesn't know "${name}". Where it is only used after a look whether it ` +
        "exists, add it to ASKED in scripts/phoneBundles.ts.",
    )
}
console.log(failures.join("\n") || "Both phones show their first screen.")
// Ends explicitly, since timers that the apps left behind could keep the process alive.
process.exit(failures.length ? 1 : 0)
