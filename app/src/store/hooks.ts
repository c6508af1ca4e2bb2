import { useDispatch, useSelector, useStore } from "react-redux"

import type { AppDispatch, AppStore, RootState } from "./store"

export const useAppSelector = useSelector.withTypes<RootState>()
export const useAppDispatch = useDispatch.withTypes<AppDispatch>()
/** For handlers that read the current state without rendering again when it changes. */
export const useAppStore = useStore.withTypes<AppStore>()
