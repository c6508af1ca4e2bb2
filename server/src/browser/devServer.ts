import proxy from "@fastify/http-proxy"
import type { FastifyInstance } from "fastify"

/** Hands everything that is no service on to the bundler, its live-reload sockets included. */
export const forwardToBundler = async (app: FastifyInstance, upstream: string) => {
  await app.register(proxy, { upstream, websocket: true, prefix: "/" })
}
