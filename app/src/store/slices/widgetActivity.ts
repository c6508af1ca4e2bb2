/*
 * Keeps the list of the app's installed home-screen widgets and turns it into texts and analytics
 * properties. The kinds in AppTargetGroup decide both which widgets are kept and which properties
 * are reported, so a new kind is added there.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { getKeys } from "@/domain/text"
import type { InstalledWidget } from "@/platform/device/homeWidgets"

import { resetAll } from "../resetAll"

export const AppTarget = { Widget: "Widget" } as const

/** The kinds of home-screen widgets. */
export const AppTargetGroup = {
  WidgetPregnancyProgression: "WidgetPregnancyProgression",
} as const

export interface WidgetActivityState {
  ios: InstalledWidget[]
  android: InstalledWidget[]
}

const initialState: WidgetActivityState = { ios: [], android: [] }

/**
 * Typed as plain strings so that includes accepts a kind the app doesn't know.
 */
const KINDS: string[] = getKeys(AppTargetGroup)

const slice = createSlice({
  name: "widgetActivity",
  initialState,
  reducers: {
    setIOS: (state, { payload }: PayloadAction<InstalledWidget[]>) => {
      // Sorting makes the stored order independent of the order in which the widgets arrive.
      // filter returns a new array, so the in-place sort leaves the payload alone.
      state.ios = payload
        .filter(({ kind }) => KINDS.includes(kind))
        .sort((a, b) => a.kind.localeCompare(b.kind) || a.family.localeCompare(b.family))
    },
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const widgetActivity = slice.reducer
export const widgetActivityActions = slice.actions

/** Two widgets with the same text are one. */
export const serializeWidgetInfo = ({ kind, family }: InstalledWidget) => `${kind}:${family}`

/** Whether a widget of each kind is installed, as user properties for analytics. */
export const getIOSWidgetsActivity = (widgets: InstalledWidget[]) =>
  Object.fromEntries(
    getKeys(AppTargetGroup)
      .filter(key => key.startsWith(AppTarget.Widget))
      .map(key => [`active${key}IOS`, String(widgets.some(({ kind }) => kind === key))]),
  )
