/** Builds the browser app when its sources changed, then starts the local services. */
import { buildWebApp } from "./webBuild.ts"

const app = await buildWebApp()
console.log("Starting the services ...")
process.argv.push("--static", app)
await import("../server/src/main.ts")
