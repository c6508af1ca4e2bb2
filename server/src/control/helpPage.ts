/*
 * Serves a small HTML page whose title depends on the language in the path, with English for
 * languages that have no title here.
 */
import type { FastifyInstance } from "fastify"
import { z } from "zod"

const TITLES: Record<string, string> = { fr: "Centre d’aide", es: "Centro de ayuda" }

/** Stands in for the help centre, which has a page for each language. */
export const addHelpPage = (app: FastifyInstance) =>
  app.get("/help/:language", async (request, reply) => {
    // Two lowercase letters are all that passes, so the value can stand unescaped in the HTML.
    const { language } = z
      .object({ language: z.string().regex(/^[a-z]{2}$/) })
      .parse(request.params)
    return reply.type("text/html; charset=utf-8").send(`<!doctype html>
<html lang="${language}">
<meta name="viewport" content="width=device-width">
<title>${TITLES[language] ?? "Help centre"}</title>
<body style="margin: 24px; font: 16px system-ui, sans-serif; color: #073735">
<h1>${TITLES[language] ?? "Help centre"}</h1>
</html>`)
  })
