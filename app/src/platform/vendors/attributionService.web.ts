/*
 * Writes to the analytics log what the phone build would tell the advertising partners, and sends
 * nothing. Both ids are undefined, as on a phone where the service isn't configured.
 */
import { logAnalytics } from "./analyticsLog"

export const setPartnerParameters = async (parameters: Record<string, string>) =>
  logAnalytics("Partner parameters", undefined, parameters)

export const sharePartnerOptions = async (partner: string, options: Record<string, string>) =>
  logAnalytics("Partner options", partner, options)

export const allowAdvertisingUse = async (allowed: {
  personalization: boolean
  userData: boolean
}) => logAnalytics("Advertising use", undefined, allowed)

export const getAdjustId = async () => undefined

export const getGoogleAdId = async () => undefined
