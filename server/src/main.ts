/*
 * Starts the server from the command line: reads the options, creates the app with them, then
 * prints its address and the demo accounts. A failed start prints one message and exits with 1, so
 * nothing below it runs without an app.
 */
import { join, resolve } from "node:path"
import { parseArgs } from "node:util"
import { createApp } from "./app.ts"
import { babyFiles } from "./content/baby/files.ts"
import { DEMO_ACCOUNTS, DEMO_PASSWORD } from "./demo/accounts.ts"

/**
 * Taken from this folder, so the default paths don't depend on where the command is run.
 */
const PROJECT = join(import.meta.dirname, "../..")

const { values } = parseArgs({
  options: {
    port: { type: "string", default: "8080" },
    host: { type: "string" },
    data: { type: "string", default: join(PROJECT, ".data") },
    static: { type: "string", default: join(PROJECT, "app/dist") },
    bundler: { type: "string" },
    reset: { type: "boolean", default: false },
  },
})

const { address, close } = await createApp({
  dataFolder: resolve(values.data),
  reset: values.reset,
  staticFolder: resolve(values.static),
  bundler: values.bundler,
  port: Number(values.port),
  host: values.host,
}).catch((error: NodeJS.ErrnoException) => {
  const isTaken = error.code === "EADDRINUSE"
  console.error(isTaken ? `Port ${values.port} is taken: try --port.` : error.message)
  process.exit(1)
})

// Handled once: the same signal sent again ends the process at once if closing hangs.
for (const signal of ["SIGINT", "SIGTERM"] as const)
  process.once(signal, () => close().then(() => process.exit(0)))

// Started now, as they take some seconds and the 3D scene needs them.
babyFiles().catch(console.error)

const accounts = DEMO_ACCOUNTS.map(({ email, about }) => `  ${email.padEnd(24)}${about}`)
console.log(`
The app:    ${address}
Demo page:  ${address}/demo  (codes, messages, failures)

Demo accounts, password ${DEMO_PASSWORD}:
${accounts.join("\n")}
`)
