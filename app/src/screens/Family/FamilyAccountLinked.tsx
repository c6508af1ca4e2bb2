/*
 * Shows whom the account is shared with and guards the end of the sharing with a confirmation. The
 * request state comes from the parent and is passed to both parts.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { DeactivateShareAccountModal } from "./DeactivateShareAccountModal"
import { SharedWith } from "./SharedWith"

interface FamilyAccountLinkedProps {
  firstName: string
  /** The co-parent's address. */
  linkedAccount: string
  /** Ends the sharing. */
  onPress: () => void
  isSubmitting: boolean
  failure: unknown
}

export const FamilyAccountLinked = ({
  firstName,
  linkedAccount,
  onPress,
  isSubmitting,
  failure,
}: FamilyAccountLinkedProps) => {
  const { t } = useTranslation()
  // The first press only sets this. The parent's onPress runs from the modal, which stays open
  // during the request and can thus show its failure.
  const [isAsking, setIsAsking] = useState(false)
  return (
    <>
      <SharedWith
        title={t("FAMILY_ACCOUNT.RECAP")}
        linkedAccount={linkedAccount}
        isSubmitting={isSubmitting}
        onPress={() => setIsAsking(true)}
      />
      <DeactivateShareAccountModal
        isVisible={isAsking}
        sharedAccountName={firstName}
        isSubmitting={isSubmitting}
        failure={failure}
        onClose={() => setIsAsking(false)}
        onPress={onPress}
      />
    </>
  )
}
