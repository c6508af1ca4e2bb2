import { useState } from "react"

import { Button } from "@/design/Button"

import { Section } from "../Section"

/** Shows what the user sees when a screen fails while it draws. */
export const Crash = () => {
  const [isBroken, setIsBroken] = useState(false)
  if (isBroken) throw new Error("The gallery was asked to fail")
  return (
    <Section title="Crash screen">
      <Button label="Fail" onPress={() => setIsBroken(true)} />
    </Section>
  )
}
