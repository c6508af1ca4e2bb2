import type { CustomerIO } from "customerio-reactnative"

import { BuildEnv } from "../start/buildEnv"
import { captureException } from "./crashReporting"

const isConfigured = BuildEnv.ENV === "PROD" && !!BuildEnv.CUSTOMER_IO_KEY

type Client = typeof CustomerIO

const start = async (): Promise<Client> => {
  const { CioRegion, CustomerIO } = await import("customerio-reactnative")
  await CustomerIO.initialize({ cdpApiKey: BuildEnv.CUSTOMER_IO_KEY, region: CioRegion.EU })
  return CustomerIO
}

let starting: Promise<Client | undefined> | undefined

/**
 * Returns the client once it has started; undefined if it can't, or if the build has no keys for
 * it.
 */
const getClient = async () => {
  if (!isConfigured) return undefined
  starting ??= start().catch(error => {
    starting = undefined
    captureException(error)
    return undefined
  })
  return starting
}

/** Starts the client, also without any screen. Can be called again. */
export const initializeCIO = async () => !!(await getClient())

/** Reports that a push message reached the phone. */
export const sendReceivedNotificationCIO = async (data: Record<string, unknown>) => {
  try {
    const client = await getClient()
    client?.pushMessaging.trackNotificationReceived(data)
  } catch (error) {
    captureException(error)
  }
}

/** Reports that the user opened a push message. */
export const sendReadNotificationCIO = async (data: Record<string, unknown>) => {
  const client = await getClient()
  client?.pushMessaging.trackNotificationResponseReceived(data)
}

export const registerPushTokenCIO = async (token: string) => {
  const client = await getClient()
  await client?.registerDeviceToken(token)
}

export const identifyCIO = async (userId: string, traits: Record<string, unknown>) => {
  const client = await getClient()
  await client?.identify({ userId, traits })
}

export const clearIdentityCIO = async () => {
  const client = await getClient()
  await client?.clearIdentify()
}

export const recordScreenCIO = async (name: string, properties: Record<string, unknown>) => {
  const client = await getClient()
  await client?.screen(name, properties)
}
