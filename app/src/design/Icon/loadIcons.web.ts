/**
 * Holds the late icons in the browser, undefined until `loadIcons` has imported them.
 */
type LateIcons = typeof import("./lateIcons").lateIcons

let icons: LateIcons | undefined

export const getLateIcons = () => icons

export const loadIcons = async () => {
  icons ??= (await import("./lateIcons")).lateIcons
}
