import { findFocusedRoute, type LinkingOptions, type ParamListBase } from "@react-navigation/native"

type State = Parameters<NonNullable<LinkingOptions<ParamListBase>["getPathFromState"]>>[0]

const isFirstScreen = (state?: State): boolean =>
  !state || (!state.index && isFirstScreen(state.routes[0]?.state))

/** Gives each screen an entry in the browser's history, so that its back button goes back. */
export const pageHistory: LinkingOptions<ParamListBase> = {
  prefixes: [],
  getPathFromState: state => (isFirstScreen(state) ? "/" : `/${findFocusedRoute(state)?.name}`),
  // The addresses are only for display: the app's own router follows links.
  getStateFromPath: () => undefined,
}
