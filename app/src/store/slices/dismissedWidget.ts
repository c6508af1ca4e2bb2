import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import { isNumber } from "@/domain/text"

import { useAppSelector } from "../hooks"
import { resetAll } from "../resetAll"

/** A child's id, or "noChild" for the widget that shows when no child is selected. */
export type WidgetChildId = number | "noChild"

/** When each widget was dismissed: those of no child under "user", the others by child. */
const initialState: Record<string, Record<string, number>> = { user: {}, noChild: {} }

const slice = createSlice({
  name: "dismissedWidget",
  initialState,
  reducers: {
    dismissWidgetUser: (state, { payload }: PayloadAction<string>) => {
      state.user[payload] = Date.now()
    },
    dismissWidgetChild: (
      state,
      { payload }: PayloadAction<{ childId: WidgetChildId; widget: string }>,
    ) => {
      state[payload.childId] ??= {}
      state[payload.childId][payload.widget] = Date.now()
    },
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const dismissedWidget = slice.reducer
export const dismissedWidgetCreators = slice.actions

export const isWidgetChildId = (childId: unknown): childId is WidgetChildId =>
  isNumber(childId) || childId === "noChild"

export const useHasDismissedWidget = ({
  widget,
  childId,
}: {
  widget: string
  childId?: WidgetChildId
}) =>
  useAppSelector(
    state => !!state.dismissedWidget[isWidgetChildId(childId) ? childId : "user"]?.[widget],
  )
