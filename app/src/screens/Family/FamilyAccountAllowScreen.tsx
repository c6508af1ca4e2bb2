/*
 * Lets the user accept or decline an invitation, which arrives either as a stored invite or as a
 * scanned code. Invitation draws the question and takes its handlers from useAnswer, which sends
 * the requests, keeps the last failure and moves on to the success screen or away. Users who
 * already share see a notice with a single way out. The origin in the route parameters decides
 * what follows, as the screen is also part of two onboarding flows.
 */
import { useEffect, useState } from "react"
import { useTranslation } from "react-i18next"

import { logFamilyCoParentViewInviteModal } from "@/analytics/accountEvents"
import { getErrorStatus } from "@/api/http/errors"
import { useWhenInFront } from "@/api/http/screenFocus"
import { usePostScenario } from "@/api/scenarios"
import { Button } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { Markdown } from "@/design/markdown/Markdown"
import ErrorModal from "@/design/overlays/ErrorModal"
import type { FamilyInvite } from "@/domain/user"
import { navigate } from "@/navigation/navigate"
import { NAVIGATOR_NAMES, SETTINGS_STACK, TAB_NAMES } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { useAppSelector, useAppStore } from "@/store/hooks"
import { AuthCreators } from "@/store/slices/auth"
import { formRunnerCreators } from "@/store/slices/formRunner"

import { useWrappedFormRunnerActions } from "../Forms/formHandlers"
import { CrossLocaleLinkErrorModal } from "./CrossLocaleLinkErrorModal"
import { useAcceptFamilyInvite, useAcceptQRCode, useDeclineFamilyInvite } from "./familyMutations"
import { HighFivePage } from "./HighFivePage"
import { isCrossLocale } from "./inviteFailures"
import { leaveRedirection } from "./leaveRedirection"

/**
 * Goes through the settings navigator by name, so it also works when this screen was opened from
 * the onboarding.
 */
const openSuccess = (params: object) =>
  navigate(NAVIGATOR_NAMES.SETTINGS_NAVIGATOR, {
    screen: SETTINGS_STACK.FAMILY_ACCOUNT_ACCEPT_SUCCESS_SCREEN,
    params,
  })

/**
 * Returns the way out for declining, for a refused invitation and for users who already share.
 * leaveRedirection gets the origin and a callback that runs the decline actions; a failure of
 * these is swallowed.
 */
const useLeave = () => {
  const { from, declineActions = [] } = useScreenParams(SETTINGS_STACK.FAMILY_ACCOUNT_ALLOW_SCREEN)
  const { handleActions } = useWrappedFormRunnerActions("onboarding")
  return () => leaveRedirection(from, () => void handleActions(declineActions).catch(() => {}))
}

const useAnswer = () => {
  const params = useScreenParams(SETTINGS_STACK.FAMILY_ACCOUNT_ALLOW_SCREEN)
  const { linkedAccount, qrCodeInvite, from } = params
  const leave = useLeave()
  const whenInFront = useWhenInFront()
  const accepting = useAcceptFamilyInvite()
  const acceptingCode = useAcceptQRCode()
  const declining = useDeclineFamilyInvite()
  const { mutate: postScenario } = usePostScenario()
  const store = useAppStore()
  // Holds the raw error, as the type of modal is chosen from it when rendering.
  const [failure, setFailure] = useState<unknown>()

  // Accepts a stored invite. The steps after the request run only if it succeeded, and the store
  // is updated before the success screen opens.
  const acceptInvitation = async (invitation: FamilyInvite) => {
    try {
      await whenInFront(accepting.mutateAsync(invitation))
    } catch (error) {
      // Stays on the screen, since the modal that explains the languages is drawn here.
      if (isCrossLocale(error)) return setFailure(error)
      // Without an answer the invitation still stands: it can be accepted again.
      const isRefused = getErrorStatus(error) >= 400 && getErrorStatus(error) < 500
      // A status from 400 to 499 means the invitation is no longer of use, so the user moves on:
      // 404 leaves, 503 stays on the screen with both buttons available again.
      return isRefused ? leave() : undefined
    }
    if (from === "onboarding-v2") {
      // Stored here first, so that a restart doesn't begin the onboarding again.
      store.dispatch(AuthCreators.addScenario(from))
      postScenario({ scenario: from })
    }
    // After a restart the onboarding continues behind the questions about the family.
    if (from === "onboarding-v3")
      store.dispatch(formRunnerCreators.setCurrentFormActions(params.successActions))
    // The remaining actions are passed only for "onboarding-v3", the one origin for which the
    // success screen runs them. A missing first name becomes an empty string.
    openSuccess({
      accountSharerName: invitation.appUser?.firstName ?? "",
      from,
      ...(from === "onboarding-v3" && { nextActions: params.successActions }),
    })
  }

  // Accepts a scanned code. The origin is set to the home tab whatever the route says, so the
  // success screen leads there. Unlike a stored invite, any failure is kept and shown, including a
  // refused code.
  const acceptCode = async (invite: string) => {
    try {
      const { data } = await whenInFront(acceptingCode.mutateAsync({ invite }))
      openSuccess({ accountSharerName: data.appUser?.firstName ?? "", from: TAB_NAMES.HOME })
    } catch (error) {
      setFailure(error)
    }
  }

  // A stored invite takes precedence over a code. With neither, the press does nothing.
  const accept = () => {
    if (linkedAccount) void acceptInvitation(linkedAccount)
    else if (qrCodeInvite) void acceptCode(qrCodeInvite)
  }

  const decline = () => {
    // Without a stored invite there is nothing to decline on the server, so the screen is left
    // without a request.
    if (!linkedAccount) return leaveRedirection(TAB_NAMES.HOME)
    // Leaves after a failure too: a user who said no isn't held back by a request that went wrong.
    void whenInFront(declining.mutateAsync(linkedAccount)).then(leave, leave)
  }

  return {
    accept,
    decline,
    isAccepting: accepting.isPending || acceptingCode.isPending,
    isDeclining: declining.isPending,
    failure,
    // Hides both error modals, as each derives its visibility from failure.
    closeFailure: () => setFailure(undefined),
  }
}

const CENTERED = { textgroup: { textAlign: "center" } } as const

/** For users who already share an account. */
const AlreadyShared = () => {
  const { t } = useTranslation("translation", { keyPrefix: "FAMILY_ACCOUNT.ALLOW_SHARE" })
  const leave = useLeave()
  return (
    <HighFivePage
      header={<NavBar />}
      title={t("TITLE_ALREADY")}
      actions={
        <Button size="lg" alignSelf="stretch" label={t("CTA_PRIMARY_ALREADY")} onPress={leave} />
      }
    >
      <Markdown content={t("DESCRIPTION_ALREADY")} overriddenStyles={CENTERED} />
    </HighFivePage>
  )
}

/**
 * Each button is disabled while the other's request runs, so the two answers can't overlap. At
 * most one modal is visible: a failure is either about languages or belongs to the general one.
 */
const Invitation = () => {
  const { t } = useTranslation("translation", { keyPrefix: "FAMILY_ACCOUNT.ALLOW_SHARE" })
  const { linkedAccount } = useScreenParams(SETTINGS_STACK.FAMILY_ACCOUNT_ALLOW_SCREEN)
  // Only a stored invite carries a name; for a scanned code the title without a name is used.
  const name = linkedAccount?.appUser?.firstName
  const { accept, decline, isAccepting, isDeclining, failure, closeFailure } = useAnswer()

  return (
    <>
      <HighFivePage
        header={<NavBar />}
        title={name ? t("TITLE", { name }) : t("TITLE_UNKNOWN")}
        actions={
          <>
            <Button
              size="lg"
              alignSelf="stretch"
              label={t("CTA_PRIMARY")}
              isLoading={isAccepting}
              disabled={isDeclining}
              onPress={accept}
            />
            <Button
              variant="ghost"
              color="danger"
              label={t("CTA_SECONDARY")}
              isLoading={isDeclining}
              disabled={isAccepting}
              onPress={decline}
            />
          </>
        }
      >
        <Markdown content={t("DESCRIPTION")} />
      </HighFivePage>
      <ErrorModal
        isVisible={!!failure && !isCrossLocale(failure)}
        failure={failure}
        onClose={closeFailure}
      />
      <CrossLocaleLinkErrorModal isVisible={isCrossLocale(failure)} onClose={closeFailure} />
    </>
  )
}

/** Asks the user to accept an invitation. Only a press here shares the family's data. */
const FamilyAccountAllowScreen = () => {
  // The fallback serves the analytics event only. The hooks below read the parameter themselves
  // and get it without this default.
  const { from = TAB_NAMES.HOME } = useScreenParams(SETTINGS_STACK.FAMILY_ACCOUNT_ALLOW_SCREEN)
  // Follows the store: once a shared family appears there, Invitation is unmounted, along with its
  // failure state, and the notice takes its place.
  const isSharing = useAppSelector(({ user }) => !!user.data.sharedFamily)
  useEffect(() => {
    void logFamilyCoParentViewInviteModal({ Screen: from })
  }, [from])
  return isSharing ? <AlreadyShared /> : <Invitation />
}

export default FamilyAccountAllowScreen
