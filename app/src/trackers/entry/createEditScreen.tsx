import type { ComponentType } from "react"

import type { Kid } from "@/domain/user"
import { useScreenParams } from "@/navigation/useScreenParams"

import { createChildScreen } from "../child/createChildScreen"
import type { ModalOrigin } from "../child/NoChildModal"

/**
 * A screen that edits the entry which its route carries as `measure`. `Screen` also receives the
 * route's other parameters.
 */
export const createEditScreen = <Entry, Params extends object = object>(
  origin: ModalOrigin,
  Screen: ComponentType<{ child: Kid; measure: Entry } & Partial<Params>>,
) =>
  createChildScreen(origin, ({ child }) => {
    const { measure, ...params } = useScreenParams<Params & { measure: Entry }>()
    return measure ? (
      <Screen {...(params as Partial<Params>)} child={child} measure={measure} />
    ) : null
  })
