/*
 * Builds the web's tab navigator: TabRouter keeps the tabs' state, ScreenPile gets the tabs opened
 * so far, and the caller's tabBar is drawn after them.
 */
import type { BottomTabBarProps, BottomTabNavigationOptions } from "@react-navigation/bottom-tabs"
import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type EventMapBase,
  type ParamListBase,
  type TabNavigationState,
  TabRouter,
  useNavigationBuilder,
} from "@react-navigation/native"
import { type ReactNode, useState } from "react"

import { ScreenPile } from "./ScreenPile"

type TabNavigatorProps = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  TabNavigationState<ParamListBase>,
  BottomTabNavigationOptions,
  EventMapBase,
  unknown
> & {
  tabBar: (props: Pick<BottomTabBarProps, "state">) => ReactNode
}

/** Like the phones' tabs: each is mounted when it is first opened, and then stays. */
const TabNavigator = ({ tabBar, ...props }: TabNavigatorProps) => {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(TabRouter, props)
  const current = state.routes[state.index]
  const [opened, setOpened] = useState([current.key])
  // Setting state while rendering makes React render again at once; the check ends that loop.
  if (!opened.includes(current.key)) setOpened([...opened, current.key])
  // The current tab counts even before `opened` has it, so indexOf finds it. The front is counted
  // among opened tabs: with the first and third opened, the third has index 1, not 2.
  const routes = state.routes.filter(({ key }) => opened.includes(key) || key === current.key)
  return (
    <NavigationContent>
      <ScreenPile routes={routes} front={routes.indexOf(current)} descriptors={descriptors} />
      {tabBar({ state })}
    </NavigationContent>
  )
}

export const Tab = createNavigatorFactory(TabNavigator)()
