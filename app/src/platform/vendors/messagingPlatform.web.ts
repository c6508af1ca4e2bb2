/*
 * Replaces each messaging call with an entry in the analytics log, so the functions share no state
 * and need no order of calls. Push data, identities and screens are passed to the log as they
 * come.
 */
import { logAnalytics } from "./analyticsLog"

export const initializeCIO = async () => {
  logAnalytics("Messaging start")
  // True stands for a started client; here no key or load can turn it into false.
  return true
}

export const sendReceivedNotificationCIO = async (data: Record<string, unknown>) =>
  logAnalytics("Push message received", undefined, data)

export const sendReadNotificationCIO = async (data: Record<string, unknown>) =>
  logAnalytics("Push message opened", undefined, data)

export const registerPushTokenCIO = async (token: string) => logAnalytics("Push token", token)

export const identifyCIO = async (userId: string, traits: Record<string, unknown>) =>
  logAnalytics("Messaging identity", userId, traits)

export const clearIdentityCIO = async () => logAnalytics("Messaging identity cleared")

export const recordScreenCIO = async (name: string, properties: Record<string, unknown>) =>
  logAnalytics("Messaging screen", name, properties)
