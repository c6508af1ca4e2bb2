/*
 * Counts down to the opening of the next session in days, hours and minutes, and draws nothing
 * without a date or once it has passed. A timer keeps the present time in state, and each render
 * splits what is left into three cells.
 */
import { useEffect, useState } from "react"
import { useTranslation } from "react-i18next"

import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import type { DateValue } from "@/domain/dates"

import { type SessionRhythm, useRhythm } from "../useRhythm"

/**
 * Half the smallest unit shown, so the minutes lag by about 30 seconds at most.
 */
const TICK = 30_000
const MINUTE = 60_000
/**
 * In minutes, while the two constants above are in milliseconds.
 */
const DAY = 24 * 60

/** Days, hours and minutes; nothing once the time has come. */
export const splitTimeLeft = (milliseconds: number) => {
  if (milliseconds < 0) return undefined
  const minutes = Math.trunc(milliseconds / MINUTE)
  // 93,784,000 ms are 1563 whole minutes, which gives 1 day, 2 hours and 3 minutes.
  return [Math.floor(minutes / DAY), Math.floor(minutes / 60) % 24, minutes % 60]
}

const CountdownCell = ({ value, unit }: { value: number; unit: string }) => (
  <Stack minWidth={64} align="center">
    <Text font="h1" color="primaryInverse" tabularNums>
      {String(value).padStart(2, "0")}
    </Text>
    <Text font="bodySm" color="primaryInverse">
      {unit.toUpperCase()}
    </Text>
  </Stack>
)

/**
 * In the order of splitTimeLeft's result, because the two are matched by index.
 */
const UNITS = ["DAYS", "HOURS", "MINUTES"]

interface CountdownProps extends SessionRhythm {
  nextSessionOpeningDate?: DateValue
}

/** How long it is until the next session opens. */
export const Countdown = ({ nextSessionOpeningDate, daysBetweenSessions }: CountdownProps) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "THERAPY.DEFAULT.DASHBOARD.HEADER.COUNTDOWN",
  })
  const rhythm = useRhythm(daysBetweenSessions)
  const [now, setNow] = useState(Date.now)
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), TICK)
    // Without this the timer would go on setting state after the countdown has gone.
    return () => clearInterval(timer)
  }, [])

  const left = nextSessionOpeningDate && splitTimeLeft(nextSessionOpeningDate.valueOf() - now)
  // An array of zeros is still truthy, so the last minute shows as 00 00 00.
  if (!left) return null
  return (
    <Stack gap={8} align="center">
      <Text color="primaryInverse" align="center">
        {t("SESSION_SOON", rhythm)}
      </Text>
      <Stack.Row
        gap={8}
        accessible
        aria-label={left.map((value, at) => `${value} ${t(UNITS[at])}`).join(", ")}
      >
        {left.map((value, at) => (
          <CountdownCell key={UNITS[at]} value={value} unit={t(UNITS[at])} />
        ))}
      </Stack.Row>
    </Stack>
  )
}
