/** Runs the local services, and the browser app with live reload. */
import { spawn } from "node:child_process"
import path from "node:path"
import { expoEnvironment } from "./webBuild.ts"

const PORT = 8081

const bundler = spawn("npx", ["expo", "start", "--web", "--port", String(PORT)], {
  cwd: path.resolve(import.meta.dirname, "../app"),
  // The bundler doesn't watch files when CI is set.
  env: { ...expoEnvironment(), CI: undefined, BROWSER: "none" },
  stdio: ["ignore", "ignore", "inherit"],
})
process.on("exit", () => bundler.kill())

const address = `http://localhost:${PORT}`
const isUp = () =>
  fetch(`${address}/status`).then(
    answer => answer.ok,
    () => false,
  )
while (!(await isUp())) await new Promise(resolve => setTimeout(resolve, 200))

process.argv.push("--bundler", address)
await import("../server/src/main.ts")
