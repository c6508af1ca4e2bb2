import { createRoot } from "react-dom/client"
import { StyleSheet } from "react-native"

type Styles = Record<string, object>

const create: (styles: Styles) => Styles = StyleSheet.create

/** Every style becomes rules of the page: only those do that something is drawn with, and then. */
const createWhenDrawn = (styles: Styles) => {
  const lazy: Styles = {}
  for (const name of Object.keys(styles))
    Object.defineProperty(lazy, name, {
      enumerable: true,
      configurable: true,
      get: () => {
        const value = create({ [name]: styles[name] })[name]
        Object.defineProperty(lazy, name, { value, enumerable: true })
        return value
      },
    })
  return lazy
}
StyleSheet.create = createWhenDrawn as typeof StyleSheet.create

/** Where the browser's page draws the app. */
export const createPageRoot = () => createRoot(document.getElementById("root") as HTMLElement)
