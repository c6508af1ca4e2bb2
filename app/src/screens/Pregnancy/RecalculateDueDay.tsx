/*
 * Shows a text link that opens the due day modal and keeps track of whether it is open.
 */
import { useState } from "react"

import { Pressable } from "@/design/Pressable"
import { Text } from "@/design/Text"

import {
  ComputeEndPregnancyModal,
  type ComputeEndPregnancyModalProps,
} from "./ComputeEndPregnancyModal"

/**
 * Picked from the modal's props, so both signatures stay the same.
 */
type RecalculateDueDayProps = { label: string } & Pick<
  ComputeEndPregnancyModalProps,
  "expectedEnd" | "onConfirm"
>

/** A link to the help with computing the due day. */
export const RecalculateDueDay = ({ label, ...props }: RecalculateDueDayProps) => {
  // Confirming needs no handling here: the modal calls onClose itself after onConfirm.
  const [isComputing, setIsComputing] = useState(false)
  return (
    <>
      <Pressable
        role="button"
        alignSelf="flex-start"
        justify="center"
        minHeight={44}
        onPress={() => setIsComputing(true)}
      >
        <Text font="bodyMdBold" decorationLine="underline">
          {label}
        </Text>
      </Pressable>
      <ComputeEndPregnancyModal
        {...props}
        isVisible={isComputing}
        onClose={() => setIsComputing(false)}
      />
    </>
  )
}
