import { useState } from "react"

import { Pressable } from "@/design/Pressable"
import { Text } from "@/design/Text"

import {
  ComputeEndPregnancyModal,
  type ComputeEndPregnancyModalProps,
} from "./ComputeEndPregnancyModal"

type RecalculateDueDayProps = { label: string } & Pick<
  ComputeEndPregnancyModalProps,
  "expectedEnd" | "onConfirm"
>

/** The way from a due day to the help with finding it. */
export const RecalculateDueDay = ({ label, ...props }: RecalculateDueDayProps) => {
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
