import { lateIcons } from "./lateIcons"

/** The icons that the first screens don't show; in a browser they are there after `loadIcons`. */
export const getLateIcons = (): typeof lateIcons | undefined => lateIcons

/** Every part of the app that is loaded later waits for this, so that no icon appears after it. */
export const loadIcons = async () => {}
