/*
 * Builds the bottom tabs from TAB_NAMES, each screen inside ScreenSuspense. CustomTabBar gets only
 * the navigator's state, so its memo can skip redraws while that state is unchanged.
 */
import { TAB_NAMES } from "./routes"
import { ScreenSuspense } from "./ScreenSuspense"
import { screenFor } from "./screenRegistry"
import { CustomTabBar } from "./TabBar"
import { Tab } from "./tabs"

const tabOptions = { headerShown: false }

export const TabNavigator = () => (
  <Tab.Navigator
    screenOptions={tabOptions}
    screenLayout={ScreenSuspense}
    tabBar={({ state }) => <CustomTabBar state={state} />}
  >
    {Object.values(TAB_NAMES).map(route => (
      <Tab.Screen key={route} name={route} component={screenFor(route)} />
    ))}
  </Tab.Navigator>
)
