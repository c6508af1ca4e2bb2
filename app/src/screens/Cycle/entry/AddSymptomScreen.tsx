/*
 * Records the symptoms and test results of one day, as a screen of its own or as a step of the
 * onboarding. The chosen day decides which records are read, presses change the selection, and
 * only the difference from the records is saved. After a save the user moves on at once, unless an
 * added test result calls for a message, which then takes over leaving the screen.
 */
import { type PropsWithChildren, useState } from "react"
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { logAddCycleSymptom } from "@/analytics/trackerEvents"
import { StaticContentsSlug } from "@/api/content/staticContent"
import { useCycleDataList } from "@/api/cycleData"
import { useCyclePreferences } from "@/api/cyclePreferences"
import { Button } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { DatePicker } from "@/design/inputs/DatePicker"
import { Loaded } from "@/design/Loaded"
import { MoreInfo } from "@/design/MoreInfo"
import { FixedActionSheet } from "@/design/overlays/FixedActionSheet"
import { usePopup } from "@/design/overlays/Popup"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { CyclePreferencesPurpose } from "@/domain/cycle"
import { getDayText, isDayText } from "@/domain/dates"
import { goBack, navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK, JOURNALING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { useSaveEntry } from "@/trackers/entry/useSaveEntry"

import { leaveSheet } from "../../shared/leaveSheet"
import { PregnancyQuestion } from "../PregnancyQuestion"
import { getRequestFailure } from "../requestFailure"
import { SymptomsList } from "../symptoms/SymptomsList"
import { getTestResult, type TestResult } from "./daySymptoms"
import { EditPreferencesButton } from "./EditPreferencesButton"
import { NegativeOvulationTestModal, NegativePregnancyTestModal } from "./TestResultModals"
import { useDaySymptoms, useSaveDaySymptoms } from "./useDaySymptoms"

const COVER = require("@/resources/images/fertility-info-main.webp")

const openHelp = () =>
  navigate(COMMON_SCREEN_STACK.CMS_INFO_SCREEN, {
    slug: StaticContentsSlug.fertilitySymptomExplanationInfo,
    cover: COVER,
  })

interface TestResultMessageProps {
  result?: TestResult
  /** Of the test. */
  day: string
  onClose: () => void
}

/** Speaks to the user about a test, and then leaves the screen. */
const TestResultMessage = ({ result, day, onClose }: TestResultMessageProps) => {
  const { data: cycles } = useCycleDataList()
  // The closing of the message and the step back are handed over together, so the dialogs need
  // just one callback to end both themselves and the screen.
  const leave = () => leaveSheet(onClose, goBack)
  // The last period is the first cycle in the list that starts on or before the test's day, which
  // relies on the newest cycle coming first. For a test on 2024-03-20 and starts on 2024-04-02,
  // 2024-03-05 and 2024-02-06, it is 2024-03-05. Comparing the texts works because year, month and
  // day stand in that order. If no cycle fits, lastPeriod is undefined.
  const createPregnancy = () =>
    leaveSheet(onClose, () => {
      // Going back first takes this screen away, so the pregnancy screen isn't opened on top of
      // it.
      goBack()
      navigate(COMMON_SCREEN_STACK.ADD_PREGNANCY_SCREEN, {
        originScreen: JOURNALING_STACK.ADD_SYMPTOM_SCREEN,
        lastPeriod: cycles.find(({ startDate }) => startDate <= day)?.startDate,
      })
    })
  return (
    <>
      <PregnancyQuestion
        texts="SYMPTOMS.MODALS.POSITIVE_TEST"
        isVisible={result === "positivePregnancy"}
        onPress={createPregnancy}
        onClose={leave}
      />
      <NegativePregnancyTestModal isVisible={result === "negativePregnancy"} onClose={leave} />
      <NegativeOvulationTestModal isVisible={result === "negativeOvulation"} onClose={leave} />
    </>
  )
}

type AddSymptomScreenUIProps = PropsWithChildren<{
  /** Today without one. */
  day?: string
  /**
   * Takes the back icon out of the bar, for a step that is left by its own buttons.
   */
  disableBack?: boolean
  /** Goes on from a step of the onboarding, instead of back. */
  onNext?: () => void
}>

const AddSymptomScreenUI = ({
  day: firstDay,
  disableBack,
  onNext,
  children,
}: AddSymptomScreenUIProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FERTILITY.SYMPTOMS" })
  const { top } = useSafeAreaInsets()
  const displayText = usePopup()
  const isTrying = useCyclePreferences().data?.purpose === CyclePreferencesPurpose.CONCEPTION
  // The given day is only the starting value. Later the date picker owns it, so a new day from
  // outside takes effect only when the component is mounted again.
  const [day, setDay] = useState(firstDay ?? getDayText())
  // Everything here belongs to the chosen day: another day in the picker means another reading,
  // selection and set of changes.
  const { reading, selection, changes, press } = useDaySymptoms(day)
  const [testResult, setTestResult] = useState<TestResult>()
  // After a lost answer there is nothing left to save, but the user has to be able to continue.
  const [failedDay, setFailedDay] = useState<string>()
  // A failure unlocks the button only for the day on which it happened. When the user picks
  // another date, that day needs changes of its own, and removals count as much as additions.
  const canSave = failedDay === day || changes.added.length + changes.removed.length > 0

  const { save, isSaving, failureAlert } = useSaveEntry(useSaveDaySymptoms, {
    // Test results are spoken about only to a user who is trying to conceive, and not in the
    // onboarding, where the next step follows directly. Only added symptoms count, so taking a
    // test back brings no message.
    leave: ({ added }) => {
      const result = isTrying && !onNext ? getTestResult(added) : undefined
      // Returns before the success text and the navigation: the screen has to stay until the
      // message is closed, and the message then leaves it.
      if (result) return setTestResult(result)
      displayText(t("SUCCESS"))
      ;(onNext ?? goBack)()
    },
    getFailure: getRequestFailure,
    // Stores the day rather than a flag, so the failure doesn't carry over to other dates.
    onFailed: () => setFailedDay(day),
  })
  const submit = () =>
    save({ date: day, ...changes }, () => {
      // A save that only removes symptoms is not logged as an addition.
      if (changes.added.length > 0) void logAddCycleSymptom()
    })

  return (
    <>
      <Stack.Scroll grow gap={32} padding={16} paddingTop={top + 16}>
        <NavBar
          title={t("TITLE")}
          noIcon={disableBack}
          RightComponent={<MoreInfo accessibilityLabel={t("TITLE")} onPress={openHelp} />}
        />
        <Stack gap={8}>
          <Text font="bodyMdBold">{t("DATE")}</Text>
          <DatePicker
            mode="date"
            accessibilityLabel={t("DATE")}
            value={day}
            maximumDate={getDayText()}
            onChange={setDay}
          />
        </Stack>
        <Loaded reading={reading}>
          <SymptomsList selectedDay={day} selectedSymptoms={selection} onPress={press} />
        </Loaded>
      </Stack.Scroll>
      <FixedActionSheet>
        <Button
          size="lg"
          alignSelf="stretch"
          label={t("ADD_CTA")}
          disabled={!canSave}
          isLoading={isSaving || reading.isLoading}
          onPress={() => void submit()}
        />
        {children}
      </FixedActionSheet>
      {failureAlert}
      <TestResultMessage result={testResult} day={day} onClose={() => setTestResult(undefined)} />
    </>
  )
}

/** The same screen as a step of the onboarding, to be filled in or skipped. */
export const AddSymptomScreenOnboarding = ({ onNext }: { onNext: () => void }) => {
  // Skipping and saving both end in the same onNext. Skipping calls it directly and writes
  // nothing.
  const { t } = useTranslation()
  return (
    <AddSymptomScreenUI disableBack onNext={onNext}>
      <Button size="lg" variant="ghost" label={t("COMMON.SKIP")} onPress={onNext} />
    </AddSymptomScreenUI>
  )
}

/** What the user has noticed on a day of her cycle. */
const AddSymptomScreen = () => {
  const { day } = useScreenParams(JOURNALING_STACK.ADD_SYMPTOM_SCREEN)
  // A missing, malformed or future day becomes undefined, and the form then starts today. If today
  // is 2024-03-20, a day of 2024-03-21 is dropped, while 2024-03-20 itself is kept. The key still
  // uses the day as given, so a new parameter mounts the form afresh.
  const isPast = isDayText(day) && day <= getDayText()
  return (
    <AddSymptomScreenUI key={day} day={isPast ? day : undefined}>
      <EditPreferencesButton />
    </AddSymptomScreenUI>
  )
}

export default AddSymptomScreen
