import { useEffect } from "react"

import { captureException } from "@/platform/vendors/crashReporting"

import { LoaderWithStatusComponent } from "../../shared/LoaderWithStatusComponent"

/** Shown when the category to pay for doesn't exist any more. */
export const MissingCategory = () => {
  useEffect(() => captureException(new Error("Category not found")), [])
  return <LoaderWithStatusComponent isError />
}
