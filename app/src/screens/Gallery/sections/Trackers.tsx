/*
 * Shows the tracker widgets with sample data: timers, wheels, measure inputs, date pickers, home
 * screen pieces and the measure form. Most samples keep their values in local state and print them
 * beside the widget, so what a widget reports can be read off the page. The exception is the unit
 * system, which Measures reads from the app's store and changes there by dispatching.
 */
import { useState } from "react"
import { FormProvider, useForm } from "react-hook-form"

import { Button } from "@/design/Button"
import { Card } from "@/design/Card"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { getPreferredSystem } from "@/domain/locale"
import { useAppDispatch, useAppSelector } from "@/store/hooks"
import { localizationCreators } from "@/store/slices/localization"
import { formatSeconds } from "@/trackers/chronometers/durations"
import { useBreastfeedTimer } from "@/trackers/chronometers/useBreastfeedTimer"
import { ConfirmDateAlert } from "@/trackers/entry/ConfirmDateAlert"
import { DateTimePicker } from "@/trackers/entry/DateTimePicker"
import { TimerPicker } from "@/trackers/entry/WheelPicker/TimerPicker"
import { WheelPicker } from "@/trackers/entry/WheelPicker/WheelPicker"
import { ContentRecommendationUI } from "@/trackers/home/ContentRecommendation/ContentRecommendationUI"
import { FloatingButton } from "@/trackers/home/FloatingButton"
import { HistorySectionDivider } from "@/trackers/home/HistorySectionDivider"
import { SectionTitle } from "@/trackers/home/SectionTitle"
import { MeasureForm, type MeasureFormValues } from "@/trackers/measures/MeasureForm/MeasureForm"
import { MeasureInfoCardUI } from "@/trackers/measures/MeasureInfoCardUI"
import { MeasureInput } from "@/trackers/measures/MeasureInput/MeasureInput"
import { MeasureText } from "@/trackers/measures/MeasureText"

import { Section } from "../Section"

/**
 * The numbers 21 to 35, followed by one string. This mix is why the state fed by the wheel is
 * typed as number or string.
 */
const CYCLE_LENGTHS = [...Array.from({ length: 15 }, (_, index) => 21 + index), "irregular"]
/**
 * Milliseconds in 24 hours: 24 × 60 × 60 × 1000. Subtracting it moves by a fixed span, not by a
 * calendar day, which matters when the clocks change.
 */
const DAY = 86_400_000
const TITLE = "History"

const Wheels = () => {
  // 3725 seconds are 1 h 2 min 5 s. The picker gets the same number as its initial value and is
  // not fed from this state, so both numbers must be changed together for the text to match the
  // wheels at the start.
  const [seconds, setSeconds] = useState(3725)
  // Repeats the wheel's defaultValue for the same reason, and 28 has to be one of CYCLE_LENGTHS.
  const [length, setLength] = useState<number | string>(28)
  return (
    <>
      <Card padding={16} gap={16}>
        <TimerPicker
          label="Left"
          initialValueSeconds={3725}
          maximumHours={3}
          onChange={setSeconds}
        />
        <Text align="center" testID="duration">
          {formatSeconds(seconds)}
        </Text>
      </Card>
      <Card padding={16} gap={16} align="center">
        <WheelPicker
          values={CYCLE_LENGTHS}
          defaultValue={28}
          onChange={setLength}
          width={96}
          height={40}
          unit="days"
          testID="cycle"
        />
        <Text testID="cycleLength">{length}</Text>
      </Card>
    </>
  )
}

const Measures = () => {
  // Measures are kept as strings, as MeasureInput takes and returns them. The empty temperature
  // shows an input without a value.
  const [weight, setWeight] = useState("3.5")
  const [volume, setVolume] = useState("60")
  const [temperature, setTemperature] = useState("")
  const dispatch = useAppDispatch()
  // Reads the weight system alone and takes it for the whole preference. The button sends
  // getPreferredSystem of the opposite system to the store, so the switch outlives this component
  // and reaches other readers of that setting. The volume input follows it too: steps of 0.5 and 2
  // with one decimal in imperial, steps of 5 and 10 with none in metric.
  const isImperial = useAppSelector(
    state => state.localization.preferredSystem.weight === "imperial",
  )
  // The line with testID "metric" prints the state strings with metric units whatever isImperial
  // says, which shows the value held behind an imperial display.
  return (
    <Stack gap={16}>
      <Button
        label={isImperial ? "Metric" : "Imperial"}
        onPress={() =>
          dispatch(
            localizationCreators.setPreferredSystem(
              getPreferredSystem(isImperial ? "metric" : "imperial"),
            ),
          )
        }
      />
      <MeasureInput value={weight} onValueChange={setWeight} unit="kg" fractionDigits={2} />
      <MeasureInput
        value={volume}
        onValueChange={setVolume}
        unit="mL"
        fractionDigits={isImperial ? 1 : 0}
        onPressStep={isImperial ? 0.5 : 5}
        onLongPressStep={isImperial ? 2 : 10}
      />
      <MeasureInput value={temperature} onValueChange={setTemperature} unit="°C" />
      <Text testID="metric">{`${weight} kg, ${volume} mL, ${temperature} °C`}</Text>
      <MeasureText value={weight} unit="kg" imperialFractionDigits={0} />
      <MeasureText unit="°C" font="h4" unitFont="bodySm" />
    </Stack>
  )
}

const Form = () => {
  // MeasureForm gets no form prop; FormProvider passes this object down by context. The mode
  // "onChange" validates with each edit. The default value is the string "3.60", while
  // previousMeasure carries the number 3.2, a gain of 0.4 kg in 14 days.
  const form = useForm<MeasureFormValues>({
    mode: "onChange",
    defaultValues: { value: "3.60", date: "2025-03-15" },
  })
  // handleSubmit runs the callback only when validation passes and waits for its promise, so the
  // form stays in its submitting state for one second. Nothing is saved.
  const submit = form.handleSubmit(() => new Promise(resolve => setTimeout(resolve, 1000)))
  return (
    <Stack minHeight={480}>
      <FormProvider {...form}>
        <MeasureForm
          unit="kg"
          previousMeasure={{ date: "2025-03-01", value: 3.2 }}
          imperialFractionDigits={0}
          onSubmit={submit}
          onDelete={() => undefined}
        />
      </FormProvider>
    </Stack>
  )
}

const Moments = () => {
  // Holds a Date, starting at the moment of the first render. The limits below are computed anew
  // with each render, from 30 days back to one day ahead. The text prints it in UTC, so 01:00 at
  // UTC+2 reads as 23:00 of the day before.
  const [moment, setMoment] = useState(new Date())
  // Accepting and declining both just close the alert; no entry is stored.
  const [isAsking, setIsAsking] = useState(false)
  return (
    <Stack gap={16}>
      <DateTimePicker
        value={moment}
        onChange={setMoment}
        minimumDate={new Date(Date.now() - 30 * DAY)}
        maximumDate={new Date(Date.now() + DAY)}
      />
      <Text testID="moment">{moment.toISOString()}</Text>
      <Button label="Save an entry of the future" onPress={() => setIsAsking(true)} />
      <ConfirmDateAlert
        isVisible={isAsking}
        onAcceptPress={() => setIsAsking(false)}
        onDeclinePress={() => setIsAsking(false)}
      />
    </Stack>
  )
}

const Chronometers = () => {
  // One hook call holds both sides, and "left" or "right" is the index into seconds and isRunning
  // as well as the argument of the handlers.
  const { seconds, isRunning, handlePlayPause, handleReset } = useBreastfeedTimer(0)
  return (
    <Stack.Row gap={16} justify="space-between">
      {(["left", "right"] as const).map(side => (
        <Stack key={side} gap={8} align="center">
          <Text font="h2" tabularNums>
            {formatSeconds(seconds[side])}
          </Text>
          <Button
            label={isRunning[side] ? `Pause ${side}` : `Play ${side}`}
            onPress={() => handlePlayPause(side)}
          />
          <Button variant="ghost" label="Reset" onPress={() => handleReset(side)} />
        </Stack>
      ))}
    </Stack.Row>
  )
}

/**
 * The dividers receive a timestamp of today, one of 24 hours ago and a fixed day as text, so both
 * forms of date are covered. Values on the info card may likewise be a number, such as 12, or a
 * finished string with its unit.
 */
const Pieces = () => (
  <Stack gap={16} paddingBottom={80}>
    <SectionTitle ExtraComponent={<Button label="All" variant="ghost" />}>{TITLE}</SectionTitle>
    <HistorySectionDivider date={Date.now()} />
    <HistorySectionDivider date={Date.now() - DAY} />
    <HistorySectionDivider date="2024-03-15" />
    <MeasureInfoCardUI
      dateLabel="Over the last 7 days"
      stats={[
        {
          pictogram: { name: "BabyBottle" },
          info: [
            { label: "Bottles:", value: 12 },
            { label: "A day:", value: "420 mL" },
          ],
        },
        { pictogram: { name: "Breast" }, info: [{ label: "Breastfeeds:", value: "5h 20min" }] },
      ]}
    />
    <ContentRecommendationUI
      title="Learn more"
      description="Access our expert content to better understand your child's rhythm!"
      categories={["Breastfeeding", "Food and drink"].map(title => ({
        title,
        image: undefined,
        onPress: () => undefined,
      }))}
      onPress={() => undefined}
    />
    <FloatingButton accessibilityLabel="Add" onPress={() => undefined} />
  </Stack>
)

export const Trackers = () => (
  <>
    <Section title="Chronometers">
      <Chronometers />
    </Section>
    <Section title="Wheels">
      <Wheels />
    </Section>
    <Section title="Measures">
      <Measures />
    </Section>
    <Section title="Date and time">
      <Moments />
    </Section>
    <Section title="Screen pieces">
      <Pieces />
    </Section>
    <Section title="Measure form">
      <Form />
    </Section>
  </>
)
