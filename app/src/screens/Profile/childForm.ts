import type { KidPayload } from "@/api/children"
import { getBirthInformation, getDayText } from "@/domain/dates"
import { type EmptyRecord, GENDER, type Kid, type Pregnancy } from "@/domain/user"

export interface ChildPhoto {
  /** The address of the photo. */
  image?: string
  /** The id of a photo that was uploaded while the form is open; "" for the stored one. */
  mediaId: string
}

export interface ChildFormValues extends Pick<Kid, "firstName" | "sex" | "birthDay"> {
  childAvatar?: ChildPhoto
}

type ChildFields = Partial<Pick<Kid, "firstName" | "sex" | "birthDay" | "image">>

export const getStartingValues = ({
  firstName = "",
  sex = GENDER.F,
  birthDay = getDayText(),
  image,
}: ChildFields): ChildFormValues => ({
  firstName,
  sex,
  birthDay,
  childAvatar: image ? { image, mediaId: "" } : undefined,
})

export const toKidPayload = (
  { firstName, sex, birthDay, childAvatar }: ChildFormValues,
  fromExistingPregnancy: boolean,
): KidPayload => ({
  firstName: firstName.trim(),
  sex,
  birthDay,
  fromExistingPregnancy,
  ...(childAvatar?.mediaId && { mediaId: childAvatar.mediaId }),
})

const EARLIEST_BIRTH_WEEK = 27

/** Whether a child's birth may be the end of the current pregnancy. */
export const mayEndPregnancy = (birthDay: string, pregnancy: Pregnancy | EmptyRecord) =>
  !!pregnancy.id &&
  pregnancy.amenorrheaWeeks >= EARLIEST_BIRTH_WEEK &&
  getBirthInformation(birthDay).totalMonths < 1
