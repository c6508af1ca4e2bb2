/*
 * Asks for one tool's answer in a bottom sheet and closes it once the save has settled. ToolInput
 * hands the pressed value to submit, which passes it to onSubmit, waits, and calls onClose whether
 * the promise resolved or rejected. A ref bars further presses meanwhile.
 */
import { useRef } from "react"
import { useTranslation } from "react-i18next"

import type { TherapyTool } from "@/api/therapyRecords"
import type { ToolValue } from "@/api/therapyTools"
import { BottomSheet } from "@/design/overlays/BottomSheet"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { ToolInput } from "./ToolInput"

interface BottomSheetToolInputProps {
  isVisible: boolean
  unDoneTool?: TherapyTool
  onSubmit: (value: ToolValue) => Promise<unknown>
  onClose: () => void
}

/** Asks how today was. */
export const BottomSheetToolInput = ({
  isVisible,
  unDoneTool,
  onSubmit,
  onClose,
}: BottomSheetToolInputProps) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "THERAPY.DEFAULT.DASHBOARD.BOTTOM_SHEET",
  })
  // A ref, not state: it changes at once, so a second tap that comes before the next render
  // already finds it true and saves nothing twice.
  const isSaving = useRef(false)
  const submit = async (value: ToolValue) => {
    if (isSaving.current) return
    isSaving.current = true
    // A failure has been told; the question comes back another time.
    await onSubmit(value).catch(() => undefined)
    isSaving.current = false
    onClose()
  }
  return (
    <BottomSheet isVisible={isVisible} onClose={onClose}>
      <Stack align="center" gap={16} paddingHorizontal={16} paddingBottom={32}>
        <Text color="secondary" align="center">
          {t("TITLE")}
        </Text>
        <Text font="h2" align="center" role="heading">
          {unDoneTool?.title ?? ""}
        </Text>
        <ToolInput onValuePress={submit} />
      </Stack>
    </BottomSheet>
  )
}
