import { useEffect, useRef } from "react"

import { onSmsCode } from "@/platform/identity/smsCode"

import { CODE_LENGTH } from "./useSecondFactor"

const CODE = new RegExp(`\\b\\d{${CODE_LENGTH}}\\b`)

/** Enters the code from an incoming SMS, unless one is being checked. */
export const useSmsCode = (enterCode: (code: string) => void, isChecking: boolean) => {
  const latest = useRef(enterCode)
  latest.current = enterCode
  useEffect(() => {
    if (isChecking) return
    return onSmsCode(message => {
      const code = message.match(CODE)?.[0]
      if (code) latest.current(code)
    })
  }, [isChecking])
}
