/*
 * Leads through adding children: an introduction, then a form and a page after each saved child,
 * until the user finishes. The step, the count and the id of the last child live in the progress
 * of the parent's steps, not here. The child itself is read from the store by that id.
 */
import { logAddChild } from "@/analytics/accountEvents"
import type { Kid } from "@/domain/user"
import { useSelectCurrentChildren } from "@/store/slices/user"

import { AddKidComponent } from "../../Profile/AddKidComponent"
import { useDisableBackButton } from "../../shared/backButton"
import { ChildCreationIntroductionTemplate, IntermediateTemplate } from "./familyTemplates"
import type { FamilySteps } from "./useFamilySteps"

const ChildForm = ({ child, onSaved }: { child?: Kid; onSaved: (saved: Kid) => void }) => {
  useDisableBackButton()
  return (
    <AddKidComponent child={child} blockDeletion canSaveIfNotDirty noIcon onKidSubmit={onSaved} />
  )
}

interface ChildCreationFlowProps {
  way: FamilySteps
  isLoading: boolean
  onChildCreationFinished: () => void
}

/** One child after the other. */
export const ChildCreationFlow = ({
  way: { progress, goOn, goBack },
  isLoading,
  onChildCreationFinished,
}: ChildCreationFlowProps) => {
  const { step, childCount = "one", declaredChildCount = 0, lastChildId } = progress
  // Undefined after the id was cleared, which gives the form no child to start from. With an id,
  // going back opens the form with the saved child.
  const lastChild = useSelectCurrentChildren().find(({ id }) => id === lastChildId)

  if (step === "childForm")
    return (
      <ChildForm
        child={lastChild}
        onSaved={({ id }) => {
          void logAddChild({})
          goOn("childAdded", { declaredChildCount: declaredChildCount + 1, lastChildId: id })
        }}
      />
    )
  // Going back lowers the count because saving raises it again: 0 becomes 1, back makes it 0, and
  // the corrected child makes it 1, not 2.
  if (step === "childAdded")
    return (
      <IntermediateTemplate
        childCount={childCount}
        declaredChildCount={declaredChildCount}
        childName={lastChild?.firstName ?? ""}
        onNext={() => goOn("childForm", { lastChildId: undefined })}
        onFinish={onChildCreationFinished}
        onBackPress={() => goBack("childForm", { declaredChildCount: declaredChildCount - 1 })}
        isLoading={isLoading}
      />
    )
  // With "none" there is no child to enter, so the form is passed over and the flow finishes at
  // once.
  return (
    <ChildCreationIntroductionTemplate
      childCount={childCount}
      onNext={childCount === "none" ? onChildCreationFinished : () => goOn("childForm")}
      onBackPress={() => goBack("childCount")}
      isLoading={isLoading}
    />
  )
}
