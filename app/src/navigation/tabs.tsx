/*
 * Creates the tab navigator from the library's own bottom tabs.
 */
import { createBottomTabNavigator } from "@react-navigation/bottom-tabs"
import type { ParamListBase } from "@react-navigation/native"

export const Tab = createBottomTabNavigator<ParamListBase>()
