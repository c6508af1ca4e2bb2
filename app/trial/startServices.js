/**
 * Runs the local services as a child process and passes on the JSON that they print first, so test
 * code can read it from the environment.
 */
const { spawn } = require("node:child_process")
const path = require("node:path")

const PROGRAM = path.join(__dirname, "../../scripts/trialServices.ts")

/** Starts the local services, and puts their address, a session and ids into the environment. */
module.exports = async () => {
  const services = spawn(process.execPath, ["--import", "tsx", PROGRAM], {
    stdio: ["pipe", "pipe", "inherit"],
  })
  // Kept on globalThis because stopServices.js is a separate module.
  globalThis.stopServices = () => services.kill()
  // Whichever comes first decides: output resolves, an early exit rejects. A later exit changes
  // nothing.
  const line = await new Promise((resolve, reject) => {
    services.stdout.once("data", text => resolve(String(text)))
    services.once("exit", code => reject(new Error(`The local services ended with ${code}`)))
  })
  const { address, session, ids } = JSON.parse(line)
  process.env.EXPO_PUBLIC_ORIGIN = address
  process.env.TRIAL_SESSION = JSON.stringify(session)
  process.env.TRIAL_IDS = JSON.stringify(ids)
}
