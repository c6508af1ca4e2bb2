/*
 * Keeps the support messenger's session in step with the signed-in user. Each run of the effect
 * queues a sign-in and then the end of loading, and its cleanup queues a sign-out. The queue is
 * one promise chain in a ref, so it outlives re-renders and a change of user signs out before it
 * signs in again.
 */
import { useEffect, useRef, useState } from "react"

import { useUserIntercom } from "@/api/account"
import { captureException } from "@/platform/vendors/crashReporting"
import {
  setSupportHash,
  showSupportLauncher,
  signInToSupport,
  signOutOfSupport,
  updateSupportUser,
} from "@/platform/vendors/supportMessenger"
import { useAppSelector } from "@/store/hooks"

import { versionText } from "./versionText"

const getIntercomCustomAttributes = (versionNumber: string) => ({ versionNumber })

/** Signs the user in to the support messenger while the component is mounted. */
export const useSupportMessenger = () => {
  const { data, isPending } = useUserIntercom()
  const hash = data?.intercomHash
  const id = useAppSelector(({ user }) => user.data.id)
  const email = useAppSelector(({ user }) => user.data.email)
  const name = useAppSelector(({ user }) => user.data.firstName)
  const phone = useAppSelector(({ user }) => user.data.phone)
  const [isLoading, setIsLoading] = useState(true)
  /** Runs sign-ins and sign-outs in order, so that a slow sign-in can't undo a sign-out. */
  const steps = useRef(Promise.resolve())

  useEffect(() => {
    let isCurrent = true
    const add = (step: () => Promise<void>) => {
      // A failed step is reported here and the chain resolves again, so later steps still run.
      steps.current = steps.current.then(step).catch(captureException)
    }
    const signIn = async () => {
      // Read when the step's turn comes, not when it is queued, so a sign-in whose effect was
      // already cleaned up does nothing.
      if (!isCurrent || isPending || !id || !email || !hash) return
      const identity = { email, userId: String(id) }
      const isSignedIn = await signInToSupport(identity)
      await updateSupportUser({
        ...identity,
        name,
        phone,
        customAttributes: getIntercomCustomAttributes(versionText),
      })
      await setSupportHash(hash)
      if (isSignedIn && isCurrent) await showSupportLauncher()
    }
    add(signIn)
    // A step of its own, so loading ends even if the sign-in throws.
    add(async () => setIsLoading(false))
    return () => {
      isCurrent = false
      add(signOutOfSupport)
    }
  }, [isPending, id, email, name, phone, hash])

  return { isLoading }
}
