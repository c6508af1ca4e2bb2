import type { NativeStackNavigationOptions } from "@react-navigation/native-stack"
import type { ComponentProps, ComponentType } from "react"

import { ScreenSuspense } from "./ScreenSuspense"
import { screenFor } from "./screenRegistry"
import { Stack } from "./stackNavigator"

/** Screens draw their own bars, and stay upright. */
export const navigatorDefaults: NativeStackNavigationOptions = {
  headerShown: false,
  orientation: "portrait",
}

export type ScreenOptions = ComponentProps<typeof Stack.Screen>["options"]

interface ScreenStackProps {
  /** The navigator's own name. */
  name?: string
  /** The first one is shown when the stack is opened without a screen's name. */
  routes: string[]
  initialRoute?: string
  /** Navigators that stand beside the screens, by route. */
  navigators?: Record<string, ComponentType>
  options?: Record<string, ScreenOptions>
  initialParams?: Record<string, object>
}

export const ScreenStack = ({
  name,
  routes,
  initialRoute,
  navigators = {},
  options = {},
  initialParams = {},
}: ScreenStackProps) => (
  <Stack.Navigator
    initialRouteName={initialRoute}
    screenOptions={navigatorDefaults}
    screenLayout={ScreenSuspense}
  >
    {routes.map(route => (
      <Stack.Screen
        key={route}
        name={route}
        component={navigators[route] ?? screenFor(route, name)}
        options={options[route]}
        initialParams={initialParams[route]}
      />
    ))}
  </Stack.Navigator>
)
