/*
 * Plays the phone's calendar in a browser: permission is always granted, and a sheet shows the
 * event's title and local time. "Save" downloads the event as a file under a new id, which the
 * result also carries; "Cancel" creates nothing.
 */
import { getUuid } from "../identity/crypto"
import { askInTestSheet } from "../page/testSheet"
import type { CalendarEvent, CalendarResult } from "./calendar.types"

export const requestCalendarPermission = async () => true

/**
 * Gives UTC in the compact form of calendar files: 09:30:00.000Z ends up as 093000Z.
 */
const toStamp = (date: string | Date) =>
  new Date(date).toISOString().replace(/[-:]/g, "").replace(/\.\d+/, "")

/**
 * Line breaks come second, or the backslash that they receive would itself be escaped.
 */
const toCalendarText = (text: string) => text.replace(/[\\;,]/g, "\\$&").replace(/\n/g, "\\n")

/** A file that every calendar can open. */
const download = (id: string, { title, startDate, endDate }: CalendarEvent) => {
  const lines = [
    "BEGIN:VCALENDAR",
    "VERSION:2.0",
    "PRODID:-//Qel//App//EN",
    "BEGIN:VEVENT",
    `UID:${id}`,
    `DTSTAMP:${toStamp(new Date())}`,
    `DTSTART:${toStamp(startDate)}`,
    `DTEND:${toStamp(endDate)}`,
    `SUMMARY:${toCalendarText(title)}`,
    "END:VEVENT",
    "END:VCALENDAR",
    "",
  ]
  const link = document.createElement("a")
  link.href = URL.createObjectURL(new Blob([lines.join("\r\n")], { type: "text/calendar" }))
  link.download = "appointment.ics"
  link.click()
  // The click only starts the download, so the address has to outlive it for a while.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
}

export const openEventEditor = async (event: CalendarEvent): Promise<CalendarResult> => {
  const time = new Date(event.startDate).toLocaleString()
  const choice = await askInTestSheet("Test calendar", [event.title, time], ["Save", "Cancel"])
  if (choice === "Cancel") return { action: "canceled" }
  const id = getUuid()
  download(id, event)
  return { action: "saved", id }
}
