/*
 * Edits the current pregnancy, or sends the user on to add one if there is none. The screen takes
 * a pregnancy from the store, holds on to it, and mounts the editor with it. The editor keeps the
 * due day and the multiple flag as local drafts until they are saved. Saving and ending the
 * pregnancy go through the same mutation, so they share one pending state and one error. One state
 * says which of the three alerts is open, and leaving with unsaved changes goes through the "save"
 * alert first.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { useWhenInFront } from "@/api/http/screenFocus"
import type { PregnancyPayload } from "@/api/pregnancies"
import { Button } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { SmallCheckbox } from "@/design/inputs/Checkbox"
import { DatePicker } from "@/design/inputs/DatePicker"
import { FormInputWrapper } from "@/design/inputs/FormInputWrapper"
import { KeyboardAvoidingSafeScrollView } from "@/design/KeyboardAvoidingSafeScrollView"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { getMaximumDueDate, getMinimumDueDate } from "@/domain/dueDates"
import { isPregnancy, type Pregnancy } from "@/domain/user"
import { goBack, replace } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useRedirection } from "@/navigation/useRedirection"
import { useAppSelector } from "@/store/hooks"
import { useLocale } from "@/store/localeHooks"
import { useSelectCurrentPregnancy } from "@/store/slices/user"

import { useOverrideBackButton } from "../shared/backButton"
import { formScreenStyles } from "../shared/formScreenStyles"
import { LoaderWithStatusComponent } from "../shared/LoaderWithStatusComponent"
import { leaveSheet } from "../shared/leaveSheet"
import { ChildBornModal, EndPregnancyModal, ModalSaveChanges } from "./pregnancyAlerts"
import { getDueDayChange, usePregnancyUpdate } from "./pregnancyMutations"
import { RecalculateDueDay } from "./RecalculateDueDay"

/**
 * Wraps the mutation for one pregnancy, so that callers say just what to send and what to do after
 * success.
 */
const useSendChanges = ({ id }: Pregnancy) => {
  const whenInFront = useWhenInFront()
  const { mutateAsync, isPending, error, reset } = usePregnancyUpdate()
  // The returned promise does not reject when the request fails, so callers need no catch of their
  // own.
  const send = async (data: Partial<PregnancyPayload>, goOn: () => void) => {
    try {
      // goOn runs after the request has succeeded. On a failure it is skipped, so the user stays
      // on the form.
      await whenInFront(mutateAsync({ pregnancyId: id, data }))
      goOn()
    } catch {
      // A popup has shown the failure. The form keeps its values.
    }
  }
  return { send, isPending, error, forgetFailure: reset }
}

/**
 * Must be mounted with a pregnancy at hand, as its drafts take their first values from it.
 */
const PregnancyEditor = ({ pregnancy }: { pregnancy: Pregnancy }) => {
  const { t } = useTranslation("translation", { keyPrefix: "PROFILE" })
  const { locale } = useLocale()
  const { send, isPending, error, forgetFailure } = useSendChanges(pregnancy)
  // A missing flag counts as false, which keeps the comparison in isChanged between two booleans.
  const storedMultiple = !!pregnancy.multiple
  // Keeps the due day of the first render as the one that the draft is compared with, even if the
  // prop changes later.
  const [initialDay] = useState(pregnancy.expectedEnd)
  const [dueDay, setDueDay] = useState(initialDay)
  const [multiple, setMultiple] = useState(storedMultiple)
  // One value for the three alerts, so two of them cannot be open at once.
  const [openAlert, setOpenAlert] = useState<"save" | "born" | "end">()
  const closeAlert = () => setOpenAlert(undefined)
  // Compares values, not touches: moving the day from the 5th to the 7th and back to the 5th
  // leaves nothing to save.
  const isChanged = dueDay !== initialDay || multiple !== storedMultiple

  // Also used after a save from the button on the screen, when no alert is open. Closing the alert
  // then changes nothing.
  const leave = () => leaveSheet(closeAlert, goBack)
  // Serves the button on the screen and the one in the alert. The three fields after the spread
  // override whatever the day change may hold under the same names, so a save cannot mark the
  // pregnancy as born or interrupted.
  const save = () => {
    const change = getDueDayChange(dueDay, { expectedEnd: initialDay })
    return send({ ...change, born: false, interrupted: false, multiple }, leave)
  }
  const askToSave = () => {
    // It has been told already.
    if (error) forgetFailure()
    setOpenAlert("save")
  }
  const handleBack = () => (isChanged ? askToSave() : goBack())
  // The override returns true just when it has opened the alert. Without changes it opens nothing
  // and returns false, so the back press is not claimed.
  useOverrideBackButton(() => {
    if (isChanged) askToSave()
    return isChanged
  })

  return (
    <KeyboardAvoidingSafeScrollView style={formScreenStyles.container}>
      <NavBar title={t("PREGNANCY.EDIT.TITLE")} onBackPress={handleBack} />
      <Stack gap={16}>
        <FormInputWrapper label={t("PREGNANCY.DUE_INPUT")}>
          <DatePicker
            mode="date"
            value={dueDay}
            minimumDate={getMinimumDueDate()}
            maximumDate={getMaximumDueDate({ locale })}
            accessibilityLabel={t("PREGNANCY.DUE_INPUT")}
            testID="expectedEnd"
            onChange={setDueDay}
          />
        </FormInputWrapper>
        <RecalculateDueDay
          label={t("PREGNANCY.EDIT.HELP")}
          expectedEnd={dueDay}
          onConfirm={setDueDay}
        />
        <SmallCheckbox label={t("PREGNANCY.MULTIPLE")} checked={multiple} onChange={setMultiple} />
      </Stack>
      <Stack gap={8} marginTop="auto">
        <Button
          size="lg"
          alignSelf="stretch"
          label={t("PREGNANCY.EDIT.CTA")}
          disabled={!isChanged}
          isLoading={isPending}
          onPress={save}
        />
        <Button
          size="lg"
          variant="secondary"
          alignSelf="stretch"
          label={t("PREGNANCY.EDIT.BORN")}
          disabled={isPending}
          onPress={() => setOpenAlert("born")}
        />
        <Button
          size="lg"
          variant="ghost"
          color="danger"
          alignSelf="stretch"
          label={t("PREGNANCY.EDIT.DELETE")}
          disabled={isPending}
          onPress={() => setOpenAlert("end")}
        />
        <Text font="bodySm" color="secondary" align="center">
          {t("LEGAL.SECURED_DATA")}
        </Text>
      </Stack>
      <ModalSaveChanges
        isVisible={openAlert === "save"}
        onClose={leave}
        onPress={save}
        isSubmitting={isPending}
        failure={error}
      />
      <ChildBornModal
        isVisible={openAlert === "born"}
        onClose={closeAlert}
        onPress={() => {
          // The pregnancy ends when the child is saved: until then it can have been a slip.
          leaveSheet(closeAlert, () =>
            replace(COMMON_SCREEN_STACK.ADD_KID_SCREEN, {
              originScreen: COMMON_SCREEN_STACK.ADD_PREGNANCY_SCREEN,
              endsPregnancy: true,
            }),
          )
        }}
      />
      <EndPregnancyModal
        isVisible={openAlert === "end"}
        onClose={closeAlert}
        pregnancyStart={pregnancy.start}
        onConfirm={end => {
          // The alert closes before the request starts, so progress shows on the buttons of the
          // screen. The stored flag is sent instead of the draft: ending the pregnancy does not
          // save edits left in the form.
          closeAlert()
          void send({ born: false, interrupted: true, multiple: storedMultiple, ...end }, goBack)
        }}
      />
    </KeyboardAvoidingSafeScrollView>
  )
}

/** The pregnancy of the screen. It stays until the screen is closed, even if it ends meanwhile. */
const useShownPregnancy = () => {
  const stored = useSelectCurrentPregnancy()
  const isFetching = useAppSelector(({ user }) => user.isFetching)
  const [shown, setShown] = useState<Pregnancy>()
  // Sets the state while rendering, which React answers by rendering this component again at once,
  // before its children. The last condition stops the loop: once `shown` is the stored object,
  // nothing more is set. During a fetch the former pregnancy stays.
  if (isPregnancy(stored) && !isFetching && stored !== shown) setShown(stored)
  // A refetch with a pregnancy already shown does not count as loading, so the editor stays
  // mounted and keeps its drafts.
  return { pregnancy: shown, isLoading: isFetching && !shown }
}

const PregnancyDetailScreen = () => {
  const { pregnancy, isLoading } = useShownPregnancy()
  // Waits for the end of the fetch, as a pregnancy may still arrive. Since the shown pregnancy
  // outlives its end in the store, ending it here does not trigger this redirection while the
  // screen is closing.
  useRedirection(!pregnancy && !isLoading, () =>
    replace(COMMON_SCREEN_STACK.ADD_PREGNANCY_SCREEN, {
      originScreen: COMMON_SCREEN_STACK.PREGNANCY_DETAIL_SCREEN,
    }),
  )
  // The loader also covers the moment between deciding to redirect and the change of screen.
  return pregnancy ? <PregnancyEditor pregnancy={pregnancy} /> : <LoaderWithStatusComponent />
}

export default PregnancyDetailScreen
