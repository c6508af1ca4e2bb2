import { BuildEnv } from "@/platform/start/buildEnv"
import { useAppSelector } from "@/store/hooks"

/** Whether an address belongs to the staff. Without a domain in the build, none does. */
export const isStaffAddress = (email = "", domain: string = BuildEnv.STAFF_EMAIL_DOMAIN) =>
  !!domain && email.toLowerCase().endsWith(`@${domain.toLowerCase()}`)

/** Testers and staff may choose any language and read the remote configuration. */
export const useHasDebugAccess = () =>
  useAppSelector(({ user }) => user.data.isAppTester === true || isStaffAddress(user.data.email))
