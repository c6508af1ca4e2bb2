import { useMemo, useState } from "react"
import type { TextInput, TextInputProps } from "react-native"

interface Chain {
  /** How many inputs the form has. */
  count: number
  /** Called by the return key of the last input. */
  lastAction: () => void
  autoFocus?: boolean
}

export type ChainedInput = Pick<
  TextInputProps,
  "returnKeyType" | "submitBehavior" | "onSubmitEditing" | "autoFocus"
> & { ref: (input: TextInput | null) => void }

/**
 * Makes the keyboard's return key go to the next input of a form. Returns the inputs' props and
 * refs.
 */
export const useNextOnSubmit = ({ count, lastAction, autoFocus = true }: Chain) => {
  const [inputs] = useState<(TextInput | null)[]>(() => Array(count).fill(null))
  return useMemo((): [ChainedInput[], (TextInput | null)[]] => {
    const chain = Array.from({ length: count }, (_, at): ChainedInput => {
      const isLast = at === count - 1
      return {
        ref: input => {
          inputs[at] = input
        },
        returnKeyType: isLast ? "done" : "next",
        submitBehavior: isLast ? "blurAndSubmit" : "submit",
        onSubmitEditing: isLast ? lastAction : () => inputs[at + 1]?.focus(),
        ...(at === 0 && { autoFocus }),
      }
    })
    return [chain, inputs]
  }, [inputs, count, lastAction, autoFocus])
}
