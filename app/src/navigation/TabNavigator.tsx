import { createBottomTabNavigator } from "@react-navigation/bottom-tabs"
import type { ParamListBase } from "@react-navigation/native"

import { TAB_NAMES } from "./routes"
import { ScreenSuspense } from "./ScreenSuspense"
import { screenFor } from "./screenRegistry"
import { CustomTabBar } from "./TabBar"

const Tab = createBottomTabNavigator<ParamListBase>()

const tabOptions = { headerShown: false }

export const TabNavigator = () => (
  <Tab.Navigator
    screenOptions={tabOptions}
    screenLayout={ScreenSuspense}
    tabBar={props => <CustomTabBar {...props} />}
  >
    {Object.values(TAB_NAMES).map(route => (
      <Tab.Screen key={route} name={route} component={screenFor(route)} />
    ))}
  </Tab.Navigator>
)
