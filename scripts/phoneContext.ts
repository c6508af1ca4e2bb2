/**
 * A script engine with only what a phone's has: the language as Hermes supports it, React Native's
 * functions, and native modules that answer every call with nothing.
 */
import vm from "node:vm"

/**
 * Node's engine has these, so they are deleted from the new context. An entry such as
 * `Intl.Locale` becomes `delete globalThis.Intl.Locale`, which leaves the rest of `Intl` in place.
 */
const UNKNOWN = [
  ...["Atomics", "FinalizationRegistry", "Iterator", "SharedArrayBuffer", "WebAssembly"],
  ...["DisplayNames", "ListFormat", "Locale", "PluralRules", "RelativeTimeFormat", "Segmenter"].map(
    name => `Intl.${name}`,
  ),
]

const nothing = () => {}
const subscribe = () => ({ remove: nothing })

/** Modules whose answers the app needs before its first screen. */
const MODULES: Record<string, object> = {
  AppState: { getCurrentAppState: (answer: (state: object) => void) => answer({}) },
  ExpoApplication: { nativeApplicationVersion: "1.0.0", nativeBuildVersion: "1" },
  ExpoLocalization: {
    getLocales: () => [{ languageTag: "en-GB", languageCode: "en", regionCode: "GB" }],
    getCalendars: () => [{ timeZone: "Europe/London", firstWeekday: 2, uses24hourClock: true }],
  },
  ExpoUpdates: { manifestString: "{}", isEnabled: false },
  ExponentConstants: { manifest: "{}" },
  NativeMicrotasksCxx: { queueMicrotask },
  NativePerformanceCxx: { now: () => performance.now() },
  NativeReactNativeFeatureFlagsCxx: new Proxy({}, { get: () => () => false }),
  RNCNetInfo: {
    getCurrentState: async () => ({ type: "wifi", isConnected: true, isInternetReachable: true }),
  },
}

const size = { width: 390, height: 844, scale: 3, fontScale: 1 }

const CONSTANTS: Record<string, object> = {
  AppState: { initialAppState: "active" },
  DeviceInfo: {
    Dimensions: {
      ...{ window: size, screen: size },
      ...{ windowPhysicalPixels: size, screenPhysicalPixels: size },
    },
  },
  PlatformConstants: {
    ...{ osVersion: "18.0", systemName: "iOS", interfaceIdiom: "phone" },
    ...{ Version: 35, Release: "15", uiMode: "normal" },
    reactNativeVersion: { major: 0, minor: 86, patch: 3 },
  },
}

const createModule = (name: string): object => {
  const known = {
    getConstants: () => CONSTANTS[name] ?? {},
    addListener: subscribe,
    ...MODULES[name],
  }
  return new Proxy(known, {
    get: (_, key) => {
      // `then` has to stay undefined. Otherwise `await` would take the module for a promise and
      // call it, and the code would receive the animation answer below instead of the module.
      // Symbols are left alone for the language's own lookups.
      if (key in known || key === "then" || typeof key === "symbol") return Reflect.get(known, key)
      // Being async, it returns a promise of undefined, so callers that wait for an answer go on.
      return async (...parameters: unknown[]) => {
        // Calls the first callback; a second one is for failures. Animations end at once.
        const answer = parameters.find(parameter => typeof parameter === "function")
        // Waits for a later turn, so the callback never runs before the call that received it has
        // returned.
        if (typeof answer === "function") setTimeout(answer, 0, { finished: true })
      }
    },
  })
}

/**
 * Keeps one object for each name, so repeated lookups within a phone give the same module. Each
 * phone has its own map.
 */
const createModules = () => {
  const modules = new Map<string, object>()
  return (name: string) => {
    const module = modules.get(name) ?? createModule(name)
    modules.set(name, module)
    return module
  }
}

/**
 * A node of the rendered tree. Text sits in the `text` property of a node, not among the children.
 */
interface Element {
  name: string
  props: { text?: string }
  children: Element[]
}

/**
 * Collects texts depth first, in reading order of the tree: a node with the children "Log in" and
 * "Help" gives both, in that order. The check is for undefined, so an empty text still counts as
 * one.
 */
const textsOf = ({ props, children }: Element): string[] =>
  props.text === undefined ? children.flatMap(textsOf) : [props.text]

/** Receives what is rendered, like the native side, and remembers it. */
const createScreen = () => {
  // The tree last completed. Nodes still being built are not in it, so `getTexts` doesn't see half
  // a rendering.
  let shown: Element[] = []
  // Makes a changed copy, because the old node may still be on show. The list of children is
  // copied too, or `appendChild` on the copy would also add to the original; the children
  // themselves are shared.
  const change = (element: Element, props: object, children: Element[]): Element => ({
    ...element,
    props: { ...element.props, ...props },
    children: [...children],
  })
  const manager = {
    createNode: (_tag: number, name: string, _root: number, props: object) => ({
      ...{ name, props: { ...props } },
      children: [],
    }),
    cloneNode: (element: Element) => change(element, {}, element.children),
    cloneNodeWithNewProps: (element: Element, props: object) =>
      change(element, props, element.children),
    cloneNodeWithNewChildren: (element: Element, children: Element[] = []) =>
      change(element, {}, children),
    // Tells the two parts apart by their type rather than their position. A missing one counts as
    // no new properties or no children.
    cloneNodeWithNewChildrenAndProps: (element: Element, ...parts: (object | Element[])[]) =>
      change(
        element,
        parts.find(part => !Array.isArray(part)) ?? {},
        parts.find(Array.isArray) ?? [],
      ),
    // Changes the parent in place, unlike the cloning functions.
    appendChild: (parent: Element, child: Element) => {
      parent.children.push(child)
      return parent
    },
    createChildSet: () => [],
    appendChildToSet: (set: Element[], child: Element) => void set.push(child),
    // Replaces the whole tree at once; an empty set clears the screen.
    completeRoot: (_root: number, set: Element[]) => {
      shown = set
    },
    ...{ registerEventHandler: nothing, dispatchCommand: nothing, measure: nothing },
    unstable_DefaultEventPriority: 32,
    unstable_getCurrentEventPriority: () => 32,
  }
  return { manager, getTexts: () => shown.flatMap(textsOf) }
}

/**
 * Base for Expo's four native classes. Nothing is ever delivered to a listener, but subscribing
 * still returns something that can be removed.
 */
class Emitter {
  addListener = subscribe
  removeListener = nothing
  removeAllListeners = nothing
  emit = nothing
  release = nothing
}

type Callable = Record<string, (...parameters: unknown[]) => unknown>

/** `onError` is called for errors that the script logs. */
export const createPhone = (onError: (...parts: unknown[]) => void) => {
  // Holds functions that fetch the modules, not the modules; `start` calls the one it needs.
  const callable = new Map<string, () => Callable>()
  const screen = createScreen()
  const findModule = createModules()
  // The context has its own language built-ins, while the functions listed here come from Node.
  // Errors in its timers therefore reach the process's handlers, not the caller of `start`.
  const context = vm.createContext({
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, get: () => Callable) => void callable.set(name, get),
    __turboModuleProxy: findModule,
    nativeModuleProxy: {},
    nativeFabricUIManager: screen.manager,
    nativePerformanceNow: () => performance.now(),
    nativeLoggingHook: nothing,
    expo: {
      ...{
        EventEmitter: Emitter,
        NativeModule: Emitter,
        SharedObject: Emitter,
        SharedRef: Emitter,
      },
      modules: new Proxy({}, { get: (_, name) => findModule(String(name)) }),
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    },
    ...{ setTimeout, clearTimeout, setInterval, clearInterval, setImmediate, clearImmediate },
    ...{ queueMicrotask, TextEncoder },
    // Passes the time as a browser's frame would, and returns the timer, which is why
    // `clearTimeout` can cancel it.
    requestAnimationFrame: (run: (now: number) => void) => setTimeout(() => run(performance.now())),
    cancelAnimationFrame: clearTimeout,
  })
  // Has to run inside the context, whose globals are separate from those of this module.
  vm.runInContext(
    `globalThis.global = globalThis; ${UNKNOWN.map(name => `delete globalThis.${name}`).join("; ")}`,
    context,
  )
  return {
    getTexts: screen.getTexts,
    /** Runs the app's script, then renders its root, like the system. */
    start: (script: string, fileName: string) => {
      // The script comes first: while it runs, it registers the module that is looked up below.
      vm.runInContext(script, context, { filename: fileName })
      // Set after the script has run, so it replaces whatever the script put there, and `onError`
      // hears of errors logged from here on.
      context.console.error = onError
      const parameters = { rootTag: 1, initialProps: {}, fabric: true }
      // Without a registered AppRegistry nothing is rendered and nothing thrown; `getTexts` then
      // stays empty.
      callable.get("AppRegistry")?.().runApplication("main", parameters)
    },
  }
}
