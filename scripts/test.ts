/**
 * Runs all checks that a change has to pass, as far as possible at the same time. The log of each
 * step is in .cache/test/, and is printed if the step fails. `npm test -- unit browser` runs only
 * those.
 */
import { spawn } from "node:child_process"
import { createWriteStream, mkdirSync, readFileSync, rmSync } from "node:fs"
import path from "node:path"
import { globSync } from "tinyglobby"
import { expoEnvironment } from "./webBuild.ts"

const ROOT = path.resolve(import.meta.dirname, "..")
const LOGS = path.join(ROOT, ".cache/test")

interface Step {
  name: string
  command: string
  after?: string[]
}

/**
 * The files are looked up here, not by the shell, and their paths are relative to the root, where
 * `run` starts the command.
 */
const nodeTests = (pattern: string, flags = "") =>
  `tsx --test --test-reporter=spec ${flags} ${globSync(pattern, { cwd: ROOT }).sort().join(" ")}`

/**
 * The order matters: a step has to stand below those in its `after`, because the loop at the end
 * looks up promises that it has already stored.
 */
const STEPS: Step[] = [
  {
    name: "types",
    command:
      "tsc -p app && tsc -p server && tsc -p e2e && tsc -p scripts && tsc -p bench && tsc -p artwork",
  },
  { name: "lint", command: "biome ci --error-on-warnings ." },
  { name: "imports", command: "tsx scripts/checkImports.ts" },
  { name: "texts", command: "tsx scripts/checkTexts.ts" },
  { name: "unit", command: "cd app && jest --maxWorkers=4" },
  { name: "services", command: nodeTests("server/src/**/*.test.ts") },
  { name: "scripts", command: nodeTests("scripts/**/*.test.ts") },
  { name: "web build", command: "tsx scripts/webBuild.ts" },
  // Before the browser tests, which would all install one at the same time.
  { name: "chromium", command: "tsx scripts/chromium.ts" },
  {
    name: "browser",
    command: nodeTests("e2e/**/*.test.ts", "--test-concurrency=5"),
    after: ["web build", "chromium", "unit", "services"],
  },
  {
    name: "phone bundles",
    command: `tsx scripts/phoneBundles.ts ${LOGS}/phones`,
    after: ["web build", "unit"],
  },
  { name: "phones", command: "cd app && jest -c jest.phones.js", after: ["phone bundles"] },
]

/**
 * Resolves to false for a failed step instead of rejecting, so the others still finish and are
 * reported.
 */
const run = ({ name, command }: Step) =>
  new Promise<boolean>(done => {
    const started = Date.now()
    const file = path.join(LOGS, `${name.replace(" ", "-")}.log`)
    const log = createWriteStream(file)
    const child = spawn(command, {
      cwd: ROOT,
      shell: true,
      env: {
        ...expoEnvironment(),
        PATH: `${path.join(ROOT, "node_modules/.bin")}${path.delimiter}${process.env.PATH}`,
        FORCE_COLOR: "0",
      },
    })
    // Both streams share the log. Without `end: false`, the first to finish would close it while
    // the other still writes.
    child.stdout.pipe(log, { end: false })
    child.stderr.pipe(log, { end: false })
    child.on("close", code => {
      // The callback waits until the log is written out, so the printed text below is complete.
      log.end(() => {
        const seconds = Math.round((Date.now() - started) / 1000)
        console.log(`${code === 0 ? "ok    " : "FAILED"} ${name} (${seconds} s)`)
        if (code !== 0) console.log(readFileSync(file, "utf8"))
        done(code === 0)
      })
    })
  })

/** Test runners close with "Tests: 3 failed, 40 passed" or "ℹ pass 40". */
const countTests = (word: "pass" | "fail") =>
  ["unit", "services", "scripts", "browser", "phones"].reduce((sum, name) => {
    // A step that didn't run has no log, and adds 0 to the sum.
    let text = ""
    try {
      text = readFileSync(path.join(LOGS, `${name}.log`), "utf8")
    } catch {}
    // Jest puts the number before the word, Node after it. For "pass", this finds 40 in "Tests: 3
    // failed, 40 passed", and the next line finds 40 in "ℹ pass 40".
    const jest = text.match(new RegExp(`^Tests:.*?(\\d+) ${word}ed`, "m"))
    const node = text.match(new RegExp(`^\\S+ ${word} (\\d+)$`, "m"))
    return sum + Number(jest?.[1] ?? node?.[1] ?? 0)
  }, 0)

// Old logs have to go, or `countTests` would add results of an earlier run for steps left out of
// this one.
rmSync(LOGS, { recursive: true, force: true })
mkdirSync(LOGS, { recursive: true })

const wanted = process.argv.slice(2)
/**
 * The build and the browser are included whatever is asked for, since other steps rely on them. A
 * name with a space has to be passed as one argument.
 */
const steps = wanted.length
  ? STEPS.filter(step => [...wanted, "web build", "chromium"].includes(step.name))
  : STEPS
const results = new Map<string, Promise<boolean>>()
for (const step of steps) {
  // A step that wasn't chosen gives undefined here, which `Promise.all` treats as done. So
  // `browser` on its own doesn't wait for `unit`.
  const before = (step.after ?? []).map(name => results.get(name))
  // Stored at once, without waiting, so independent steps overlap. A step waits for the earlier
  // ones to end, not to pass: it runs even if one of them failed.
  results.set(
    step.name,
    Promise.all(before).then(() => run(step)),
  )
}
const passed = await Promise.all(results.values())
console.log(`${countTests("pass")} passed, ${countTests("fail")} failed`)
process.exit(passed.every(Boolean) ? 0 : 1)
