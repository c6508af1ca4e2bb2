/*
 * Gathers the input components in four groups: a validated form, plain text fields, switches and
 * sliders. Each group holds its own state, so using one does not render the others again. The form
 * leaves its values to react-hook-form, while the switches and sliders are controlled by local
 * state. Nothing entered here is sent anywhere.
 */
import { useState } from "react"
import { useForm } from "react-hook-form"
import { Button } from "@/design/Button"
import { LargeCheckbox, SmallCheckbox } from "@/design/inputs/Checkbox"
import { CheckboxForm } from "@/design/inputs/CheckboxForm"
import { DualSelector } from "@/design/inputs/DualSelector"
import { FormInputWrapper } from "@/design/inputs/FormInputWrapper"
import { MultilineTextInput } from "@/design/inputs/MultilineTextInput"
import { Slider } from "@/design/inputs/Slider"
import { TextInput } from "@/design/inputs/TextInput"
import { TextInputForm } from "@/design/inputs/TextInputForm"
import { Toggle } from "@/design/inputs/Toggle"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { Section } from "../Section"

/**
 * Pressing Send runs the rules first and calls the submit callback only when all pass; the
 * callback is empty, so what can be seen is the errors. The email pattern only asks for an @
 * somewhere: "a@" passes, "a.b" gives the message.
 */
const BoundFields = () => {
  // The keys must match the name of each field below. Starting from empty strings and false gives
  // each field a defined value from the first render, and the required rule rejects all three
  // until they are filled or ticked.
  const { control, handleSubmit } = useForm({
    defaultValues: { email: "", password: "", terms: false },
  })
  return (
    <Stack gap={16}>
      <TextInputForm
        name="email"
        control={control}
        label="Email address"
        rules={{ required: true, pattern: { value: /@/, message: "This address has no @" } }}
        helperText={() => "We never pass it on"}
        placeholder="name@example.org"
      />
      <TextInputForm
        name="password"
        control={control}
        label="Password"
        rules={{ required: true }}
        secureTextEntry
        testID="password"
      />
      <CheckboxForm
        name="terms"
        control={control}
        label="I have read the terms of use and the privacy notice, and I agree to both"
        rules={{ required: true }}
      />
      <Button label="Send" size="lg" onPress={handleSubmit(() => undefined)} />
    </Stack>
  )
}

/**
 * Covers the looks a field can take: idle border, pressable but not editable, in error with side
 * components, disabled, and wrapped with a heading. Apart from the picker, these fields keep their
 * own text through defaultValue or none.
 */
const Fields = () => {
  // Counts presses on the picker field. An odd count forces the focus look, so the first press
  // turns it on and the second turns it off.
  const [presses, setPresses] = useState(0)
  return (
    <Stack gap={16}>
      <TextInput placeholder="Idle border" showIdleBorder leftIcon={{ name: "search" }} />
      <TextInput
        defaultValue="Opens a picker"
        editable={false}
        onPress={() => setPresses(presses + 1)}
        forceFocusFeedback={presses % 2 === 1}
        testID="picker"
        rightAction={{ type: "icon", name: "calendar_month" }}
      />
      <TextInput
        defaultValue="3.42"
        isError
        leftComponent={<Text style={{ paddingHorizontal: 8 }}>kg</Text>}
        rightAction={{ type: "button", label: "Clear", onPress: () => undefined }}
      />
      <TextInput defaultValue="Disabled" disabled />
      <FormInputWrapper label="Note" labelType="heading" additionalInfo="Only you can read it">
        <MultilineTextInput placeholder="How was the night?" />
      </FormInputWrapper>
    </Stack>
  )
}

/**
 * Compares the variants side by side in the same state.
 */
const Switches = () => {
  // Shared by every checkbox and toggle, so changing one changes them all, and the disabled toggle
  // follows along.
  const [isOn, setIsOn] = useState(true)
  // Holds the value of one of the two options, not its label, so it must equal "left" or "right".
  const [breast, setBreast] = useState("left")
  return (
    <Stack gap={16}>
      <SmallCheckbox checked={isOn} onChange={setIsOn} label="Small" />
      <SmallCheckbox checked={isOn} onChange={setIsOn} label="Small, mandarin" accent="mandarin" />
      <SmallCheckbox checked={isOn} onChange={setIsOn} label="In error" isError />
      <LargeCheckbox
        checked={isOn}
        onChange={setIsOn}
        label="Large"
        subLabel="With a second line that says more"
      />
      <Stack.Row gap={16}>
        <Toggle value={isOn} onChange={setIsOn} accessibilityLabel="Reminder" />
        <Toggle value={isOn} onChange={setIsOn} accent="sea" />
        <Toggle value={isOn} onChange={setIsOn} disabled />
      </Stack.Row>
      <DualSelector
        value={breast}
        onChange={setBreast}
        options={[
          { value: "left", label: "Left", icon: "chevron_left" },
          { value: "right", label: "Right", icon: "chevron_right" },
        ]}
      />
    </Stack>
  )
}

const Sliders = () => {
  // No range is given to this slider, so it relies on the component's own defaults. The text above
  // shows two decimals: 0.3 reads 0.30.
  const [share, setShare] = useState(0.3)
  // Runs from 0 to 10 in whole steps, unlike the slider above, which sets no step.
  const [level, setLevel] = useState(4)
  return (
    <Stack gap={16}>
      <Text testID="share">{share.toFixed(2)}</Text>
      <Slider value={share} onValueChange={setShare} thumbSize={16} testID="slider" />
      <Text>{level}</Text>
      <Slider
        value={level}
        onValueChange={setLevel}
        minimumValue={0}
        maximumValue={10}
        step={1}
        trackHeight={6}
        keepThumbInside
        accessibilityLabel="Level"
      />
    </Stack>
  )
}

export const Inputs = () => (
  <>
    <Section title="Form">
      <BoundFields />
    </Section>
    <Section title="Fields">
      <Fields />
    </Section>
    <Section title="Checkboxes, toggles, selector">
      <Switches />
    </Section>
    <Section title="Slider">
      <Sliders />
    </Section>
  </>
)
