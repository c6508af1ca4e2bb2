import type { ComponentType } from "react"

import type { Kid } from "@/domain/user"
import { useScreenParams } from "@/navigation/useScreenParams"

import { createChildScreen } from "../child/createChildScreen"
import type { ModalOrigin } from "../child/NoChildModal"

/** A screen that edits the entry which its route carries as `measure`. */
export const createEditScreen = <Entry,>(
  origin: ModalOrigin,
  Screen: ComponentType<{ child: Kid; measure: Entry }>,
) =>
  createChildScreen(origin, ({ child }) => {
    const { measure } = useScreenParams<{ measure: Entry }>()
    return measure ? <Screen child={child} measure={measure} /> : null
  })
