/*
 * Manages the sharing of an account in the settings. Two readings, the co-parent and the sent
 * invitation, are combined by getFamilyView into one of four views: linked, pending, unknown or
 * form. The hooks above the screen each cover one concern: the introduction page, ending the
 * sharing, and inviting. Ending or revoking goes back on success, whereas inviting stays and opens
 * a modal.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { useCoParent, useSentFamilyInvite } from "@/api/family"
import { useWhenInFront } from "@/api/http/screenFocus"
import { NavBar } from "@/design/bars/NavBar"
import { KeyboardAvoidingSafeScrollView } from "@/design/KeyboardAvoidingSafeScrollView"
import { getReadState, joinReadings, Loaded } from "@/design/Loaded"
import type { CoParent } from "@/domain/user"
import { goBack } from "@/navigation/navigate"
import { SETTINGS_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { CrossLocaleLinkErrorModal } from "./CrossLocaleLinkErrorModal"
import { FamilyAccountInfoScreen } from "./FamilyAccountInfoScreen"
import { FamilyAccountLinked } from "./FamilyAccountLinked"
import { FamilyNoAccountPending } from "./FamilyNoAccountPending"
import {
  useCreateFamilyInvite,
  useKickCoParent,
  useLeaveFamily,
  useRevokeFamilyInvite,
} from "./familyMutations"
import { getFamilyView, type Introduction, nextIntroduction } from "./familyView"
import { getInviteFailure, type InviteFailure, isCrossLocale } from "./inviteFailures"
import { ModalLinkError } from "./ModalLinkError"
import { ShareAccountSuccessScreen } from "./ShareAccountSuccessScreen"
import { SharedWith } from "./SharedWith"

/**
 * Keeps track of whether the introduction is due, open or done. It starts anew with each mounting
 * of the screen.
 */
const useIntroduction = (isNothingShared: boolean) => {
  const [introduction, setIntroduction] = useState<Introduction>("due")
  const next = nextIntroduction(introduction, isNothingShared)
  // Setting state while rendering is allowed for a component's own state and repeats the render at
  // once. The comparison is what stops it, so nextIntroduction must settle: given its own result,
  // it has to return the same value.
  if (next !== introduction) setIntroduction(next)
  return { isOpen: next === "open", close: () => setIntroduction("done") }
}

/** Goes back after a request has succeeded. Failures are shown elsewhere. */
const useGoBackAfter = () => {
  const whenInFront = useWhenInFront()
  // The empty handler keeps a failed request from becoming an unhandled rejection. The error
  // itself stays available on the mutation.
  return (answer: Promise<unknown>) => void whenInFront(answer).then(goBack, () => {})
}

const useEndSharing = () => {
  const goBackAfter = useGoBackAfter()
  const kick = useKickCoParent()
  const leave = useLeaveFamily()
  // The co-parent's previousFamilyId tells who the guest is. If it is set, the co-parent is
  // removed; if not, the user leaves the family.
  const end = ({ previousFamilyId }: CoParent) =>
    // A guest is sent back to their own family.
    goBackAfter((previousFamilyId ? kick : leave).mutateAsync())
  // One pending flag and one error stand for both mutations, so the screen needn't know which of
  // them ran.
  return { end, isPending: kick.isPending || leave.isPending, error: kick.error ?? leave.error }
}

/** Sends an invitation, and shows the result. */
const useInvitation = (origin?: "onboarding") => {
  const { t } = useTranslation("translation", { keyPrefix: "FAMILY_ACCOUNT.ERROR" })
  const whenInFront = useWhenInFront()
  const { mutateAsync: create, isPending } = useCreateFamilyInvite()
  const [failure, setFailure] = useState<InviteFailure | "CROSS_LOCALE">()
  // Address and visibility are kept apart so that closing the modal doesn't clear the address in
  // it.
  const [invited, setInvited] = useState({ linkedEmail: "", isVisible: false })
  const closeFailure = () => setFailure(undefined)

  // The address is trimmed and put in lower case for the request only; the success modal gets it
  // as typed.
  const invite = async (text: string) => {
    try {
      await whenInFront(create({ targetEmail: text.toLowerCase().trim() }))
      setInvited({ linkedEmail: text, isVisible: true })
    } catch (error) {
      setFailure(isCrossLocale(error) ? "CROSS_LOCALE" : getInviteFailure(error))
    }
  }

  // The texts are looked up even without a failure, but the modal is hidden then. "CROSS_LOCALE"
  // is excluded from the first modal because the second one handles it.
  const modals = (
    <>
      <ModalLinkError
        isVisible={!!failure && failure !== "CROSS_LOCALE"}
        onClose={closeFailure}
        title={t(`${failure}.TITLE`)}
        description={t(`${failure}.TEXT`)}
        cta={t(`${failure}.CTA`)}
      />
      <CrossLocaleLinkErrorModal isVisible={failure === "CROSS_LOCALE"} onClose={closeFailure} />
      <ShareAccountSuccessScreen
        {...invited}
        origin={origin}
        onClose={() => setInvited({ ...invited, isVisible: false })}
      />
    </>
  )
  return { invite, isPending, modals }
}

const FamilyAccountScreen = () => {
  const { t } = useTranslation()
  const { origin } = useScreenParams(SETTINGS_STACK.FAMILY_ACCOUNT_SCREEN)
  const coparent = useCoParent()
  const sent = useSentFamilyInvite()
  // Joins both readings, as one alone can't tell that nothing is shared: there may be no co-parent
  // but an invitation under way.
  const reading = joinReadings(coparent, sent)
  const sharing = getFamilyView(coparent.data, sent.data, getReadState(reading) === "read")
  // Opens only for the form view, so the introduction doesn't cover an existing link, a pending
  // invitation or a reading that isn't finished.
  const introduction = useIntroduction(sharing.view === "form" && sharing.isNothingShared)
  const { end, ...ending } = useEndSharing()
  const goBackAfter = useGoBackAfter()
  const revoking = useRevokeFamilyInvite()
  const { invite, modals, ...inviting } = useInvitation(origin)
  // Any of the requests blocks the controls of whichever view is shown.
  const isSubmitting = ending.isPending || revoking.isPending || inviting.isPending

  // Must stay below all the hooks, which React needs to run in the same order on each render.
  if (introduction.isOpen) return <FamilyAccountInfoScreen onClose={introduction.close} />
  return (
    <KeyboardAvoidingSafeScrollView style={{ flex: 1, padding: 24, gap: 32 }}>
      <NavBar title={t("SETTINGS.ROW.SHARE_ACCOUNT")} />
      {sharing.view === "linked" && (
        <FamilyAccountLinked
          firstName={sharing.coparent.firstName}
          linkedAccount={sharing.coparent.email}
          isSubmitting={isSubmitting}
          failure={ending.error}
          onPress={() => end(sharing.coparent)}
        />
      )}
      {sharing.view === "pending" && (
        <SharedWith
          title={t("FAMILY_ACCOUNT.PENDING_RECAP")}
          linkedAccount={sharing.invitation.targetEmail ?? ""}
          isSubmitting={isSubmitting}
          onPress={() => goBackAfter(revoking.mutateAsync(sharing.invitation))}
        />
      )}
      {sharing.view === "unknown" && <Loaded reading={reading} />}
      {sharing.view === "form" && (
        <FamilyNoAccountPending onShareAccount={invite} isSubmitting={isSubmitting} />
      )}
      {modals}
    </KeyboardAvoidingSafeScrollView>
  )
}

export default FamilyAccountScreen
