/*
 * Places a camera beside whatever opens it and ties it to one form field. The field is registered
 * here with its rules, but the photo's address isn't written to it: `onImageSelected` goes
 * straight to the caller, and the field object is handed over through `onClose`, where the caller
 * can use it.
 */
import type { ReactNode } from "react"
import {
  type ControllerRenderProps,
  type FieldPath,
  type FieldValues,
  useController,
} from "react-hook-form"

import type { FormFieldProps } from "@/design/inputs/TextInputForm"

import { CustomCamera } from "./CustomCamera"
import type { MediaHandlers } from "./useLibraryPicker"

type CameraFormProps<Values extends FieldValues, Name extends FieldPath<Values>> = Pick<
  FormFieldProps<Values, Name>,
  "name" | "control" | "rules"
> &
  Pick<MediaHandlers, "onImageSelected"> & {
    isVisible: boolean
    onClose: (field: ControllerRenderProps<Values, Name>) => void
    /** What opens the camera. */
    children: ReactNode
  }

/** The camera of a form field that holds a photo. */
export const CameraForm = <Values extends FieldValues, Name extends FieldPath<Values>>({
  isVisible,
  onClose,
  name,
  rules,
  control,
  children,
  onImageSelected,
}: CameraFormProps<Values, Name>) => {
  const { field } = useController({ name, control, rules })
  return (
    <>
      {children}
      <CustomCamera
        isVisible={isVisible}
        onImageSelected={onImageSelected}
        onClose={() => onClose(field)}
      />
    </>
  )
}
