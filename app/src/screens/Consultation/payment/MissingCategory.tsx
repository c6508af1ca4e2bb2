import { useEffect } from "react"

import { captureException } from "@/platform/vendors/crashReporting"

import { LoaderWithStatusComponent } from "../../shared/LoaderWithStatusComponent"

/** Nobody pays for what can't be booked. */
export const MissingCategory = () => {
  useEffect(() => captureException(new Error("Category not found")), [])
  return <LoaderWithStatusComponent isError />
}
