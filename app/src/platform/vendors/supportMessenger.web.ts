/*
 * Keeps at most one launcher button on the page: showing it replaces the former one, and signing
 * out removes it. The remaining functions only log their input and don't depend on the button.
 */
import { writeMail } from "../device/mail"
import { BuildEnv } from "../start/buildEnv"
import { logAnalytics } from "./analyticsLog"
import type { SupportIdentity, SupportUser } from "./supportMessenger"

/** The browser's stand-in: its launcher writes a mail, and the log tells what the vendor would hear. */

const STYLE = `position: fixed; right: 16px; bottom: 16px; width: 48px; height: 48px; border: 0;
  border-radius: 24px; background: #073735; color: #fff; font-size: 20px; cursor: pointer`

/**
 * Undefined while no button is shown, so removing it twice does no harm.
 */
let launcher: HTMLButtonElement | undefined

const removeLauncher = () => {
  launcher?.remove()
  launcher = undefined
}

export const signInToSupport = async (identity: SupportIdentity) => {
  logAnalytics("Support identity", identity.userId, identity)
  // There is no messenger here that could refuse the user.
  return true
}

export const updateSupportUser = async (user: SupportUser) =>
  logAnalytics("Support user", user.userId, user)

export const setSupportHash = async (hash: string) => logAnalytics("Support hash", hash)

export const showSupportLauncher = async () => {
  // Without this, a second call would leave the former button on the page with nothing to remove
  // it by.
  removeLauncher()
  launcher = document.createElement("button")
  launcher.style.cssText = STYLE
  launcher.textContent = "✉"
  // The button shows only a symbol, so screen readers get the mail address as its name.
  launcher.ariaLabel = BuildEnv.SUPPORT_EMAIL
  launcher.dataset.testid = "supportLauncher"
  launcher.addEventListener("click", () => void writeMail(BuildEnv.SUPPORT_EMAIL))
  document.body.append(launcher)
  logAnalytics("Support launcher shown")
}

export const signOutOfSupport = async () => {
  removeLauncher()
  logAnalytics("Support signed out")
}
