/*
 * Holds the logic behind the child form: starting values, saving, and the question whether a birth
 * ends the pregnancy. A press leads to submit, which validates, builds the payload and saves it;
 * the store changes only once the server has answered. The form is reset whenever the child's
 * stored content changes, so edits survive a refetch that brings the same data.
 */
import { useQueryClient } from "@tanstack/react-query"
import { useEffect, useMemo, useState } from "react"
import { useForm } from "react-hook-form"
import { type KidPayload, useChildAdd, useChildUpdate } from "@/api/children"
import { CONSULTATIONS_QUERY_KEYS } from "@/api/consultations"
import { USER_QUERY_KEYS } from "@/api/http/authenticatedQuery"
import { useWhenInFront } from "@/api/http/screenFocus"
import { THERAPY_DETAIL_QUERY_KEYS } from "@/api/therapies"
import type { Kid } from "@/domain/user"
import { useAppDispatch } from "@/store/hooks"
import { userCreators, useSelectCurrentPregnancy } from "@/store/slices/user"

import { type ChildFormValues, getStartingValues, mayEndPregnancy, toKidPayload } from "./childForm"

/**
 * These queries are fetched again after a save, since their results depend on the user's children.
 */
const CHANGED_BY_CHILDREN = [
  USER_QUERY_KEYS.detail,
  CONSULTATIONS_QUERY_KEYS.upcoming,
  THERAPY_DETAIL_QUERY_KEYS.ALL_DETAIL(),
]

const useSaveChild = (id?: number) => {
  const client = useQueryClient()
  const dispatch = useAppDispatch()
  const whenInFront = useWhenInFront()
  const { mutateAsync: add } = useChildAdd()
  const { mutateAsync: update } = useChildUpdate(id)

  const send = async (payload: KidPayload) => {
    // Without an id the child is added, otherwise updated. A failure leaves here as a rejection,
    // so nothing below runs.
    const { data } = await (id === undefined ? add(payload) : update(payload))
    // Not awaited, so the save doesn't wait for the refetches.
    for (const queryKey of CHANGED_BY_CHILDREN) void client.invalidateQueries({ queryKey })
    return data
  }

  return async (payload: KidPayload) => {
    const saved = await whenInFront(send(payload))
    dispatch(userCreators.addOrUpdateKid(saved))
    // Comes after the answer, so a failed save leaves the pregnancy in the store.
    if (payload.fromExistingPregnancy) dispatch(userCreators.removeUserPregnancy())
    return saved
  }
}

/** The initial values, which only change when their content does. */
const useStartingValues = ({ id, firstName, sex, birthDay, image }: Partial<Kid>) =>
  // biome-ignore lint/correctness/useExhaustiveDependencies: another child starts afresh, too
  useMemo(
    () => getStartingValues({ firstName, sex, birthDay, image }),
    [id, firstName, sex, birthDay, image],
  )

/** The form of one child, who is added when there is none yet. */
export const useChildForm = (
  child: Kid | undefined,
  onSuccess: (saved: Kid) => void,
  endsPregnancy: boolean,
) => {
  const pregnancy = useSelectCurrentPregnancy()
  const save = useSaveChild(child?.id)
  // A new child starts with an empty name, the default sex and today as the birthday.
  const startingValues = useStartingValues(child ?? {})
  const form = useForm<ChildFormValues>({ defaultValues: startingValues, mode: "onChange" })
  const { handleSubmit, reset, getValues } = form
  const [isArchiveVisible, setIsArchiveVisible] = useState(false)

  // Runs when the memoised values change, for example after a new photo, and discards unsaved
  // edits.
  useEffect(() => reset(startingValues), [reset, startingValues])

  // The final call runs the handler at once. Invalid values never reach the callback, so nothing
  // is sent.
  const submit = (fromExistingPregnancy: boolean) =>
    handleSubmit(async values => {
      const payload = toKidPayload(values, fromExistingPregnancy)
      try {
        const saved = await save(payload)
        setIsArchiveVisible(false)
        // Clears the form before the caller goes on, so it no longer counts as changed.
        reset()
        onSuccess(saved)
      } catch {
        // A popup has shown the failure. The form keeps its values and can be sent again.
        setIsArchiveVisible(false)
      }
    })()

  const handleSubmitPressed = () => {
    // The birthday is read at the moment of the press. A child born 20 days ago in week 27 brings
    // up the question and nothing is sent yet; in week 26 it is saved directly.
    if (endsPregnancy) void submit(true)
    else if (mayEndPregnancy(getValues("birthDay"), pregnancy)) setIsArchiveVisible(true)
    else void submit(false)
  }

  const archivePregnancy = () => {
    setIsArchiveVisible(false)
    void submit(true)
  }

  return {
    form,
    handleSubmitPressed,
    isArchiveVisible,
    archivePregnancy,
    // Unlike archivePregnancy, this leaves the dialog open during the save; submit closes it on
    // success and on failure.
    keepPregnancy: () => void submit(false),
  }
}
