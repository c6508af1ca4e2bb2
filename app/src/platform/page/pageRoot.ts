import { createRoot } from "react-dom/client"
import { StyleSheet } from "react-native"

type Styles = Record<string, object>

const create: (styles: Styles) => Styles = StyleSheet.create

/** Creates the CSS rules of a style when it is first used, not when it is defined. */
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

export const createPageRoot = () => createRoot(document.getElementById("root") as HTMLElement)
