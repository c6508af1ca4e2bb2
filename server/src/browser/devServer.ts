import proxy from "@fastify/http-proxy"
import type { FastifyInstance } from "fastify"
import type { SendAppPage } from "./appPage.ts"

/**
 * Forwards all requests that no service answers to the bundler, including its live-reload sockets.
 */
export const forwardToBundler = async (
  app: FastifyInstance,
  upstream: string,
  sendAppPage: SendAppPage,
) => {
  await app.register(proxy, {
    upstream,
    websocket: true,
    proxyPayloads: false,
    preHandler: async (request, reply) => {
      if (!request.headers.accept?.includes("text/html")) return
      const page = await fetch(upstream)
      return sendAppPage(reply, await page.text())
    },
  })
}
