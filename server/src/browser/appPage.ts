import { readFileSync } from "node:fs"
import { join } from "node:path"
import type { FastifyReply } from "fastify"

const script = readFileSync(join(import.meta.dirname, "window.js"), "utf8")

/** The app's page, which draws a phone around itself where the window is wide. */
export const sendAppPage = (reply: FastifyReply, html: string) =>
  reply
    .type("text/html; charset=utf-8")
    .header("cache-control", "no-cache")
    .send(html.replace("</head>", () => `<script>${script}</script></head>`))
