import { readFileSync } from "node:fs"
import { join } from "node:path"
import type { FastifyReply } from "fastify"

const script = readFileSync(join(import.meta.dirname, "window.js"), "utf8")

export type SendAppPage = (reply: FastifyReply, html: string) => FastifyReply

/**
 * Makes the app's page. In a wide window it shows the app in the frame of a phone. It contains the
 * remote configuration, so that the first screen needn't wait for it.
 */
export const createAppPage =
  (readSwitches: () => Record<string, unknown>): SendAppPage =>
  (reply, html) => {
    const switches = JSON.stringify(readSwitches()).replaceAll("<", "\\u003c")
    const scripts = `<script>window.remoteConfig = ${switches}</script><script>${script}</script>`
    return reply
      .type("text/html; charset=utf-8")
      .header("cache-control", "no-cache")
      .send(html.replace("</head>", () => `${scripts}</head>`))
  }
