/*
 * Builds the web's stack navigator: StackRouter keeps the history of routes, and ScreenPile gets
 * that history to draw, with no header added here.
 */
import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type EventMapBase,
  type ParamListBase,
  type StackNavigationState,
  StackRouter,
  useNavigationBuilder,
} from "@react-navigation/native"
import type { NativeStackNavigationOptions } from "@react-navigation/native-stack"

import { ScreenPile } from "./ScreenPile"

type StackNavigatorProps = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  StackNavigationState<ParamListBase>,
  NativeStackNavigationOptions,
  EventMapBase,
  unknown
>

/**
 * A stack without the library's native screens and headers, whose code would slow down the start.
 */
const StackNavigator = (props: StackNavigatorProps) => {
  // The whole history is passed on, with state.index marking the route in front. NavigationContent
  // has to wrap the screens, as it provides the navigator's context.
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, props)
  return (
    <NavigationContent>
      <ScreenPile routes={state.routes} front={state.index} descriptors={descriptors} />
    </NavigationContent>
  )
}

export const Stack = createNavigatorFactory(StackNavigator)()
