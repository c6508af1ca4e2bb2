/*
 * Shows the calendar widget with sample care items, appointments and marks around today. Every
 * callback writes to one state string, which is the section title, so a press can be checked by
 * reading the heading.
 */
import { useState } from "react"

import type { Appointment } from "@/api/calendar/appointments"
import { addDays } from "@/domain/calendarDays"
import { getDayText, localDate } from "@/domain/dates"
import { CARE_ITEMS } from "@/screens/Calendar/items/itemKinds"
import { CalendarWidget } from "@/screens/Calendar/widgets/CalendarWidget"
import { ChildCalendarDayItem } from "@/trackers/home/MonthCalendar/ChildCalendarDayItem"
import { Section } from "../Section"

/**
 * Read once on load; the items, appointments and marks all hang on this same day.
 */
const TODAY = getDayText()
const START = localDate().hour(10).minute(0).valueOf()

/**
 * Lasts 1,800,000 ms, so 10:00 to 10:30. Of the two made below, only id 1 carries a reminder.
 */
const appointment = (id: number, title: string): Appointment => ({
  id,
  familyId: 1,
  title,
  start: START,
  end: START + 1_800_000,
  day: TODAY,
  reminder: id === 1,
})

/**
 * The ids are the array indexes, 0 to 4.
 */
const ITEMS = ["bath", "vitaminD", "fever", "Massage", "firstSmile"].map((symptom, id) => ({
  id,
  date: TODAY,
  symptom,
}))

export const Calendars = () => {
  // A selected day is stored as it arrives, while an edit is stored with "Edit " before it.
  const [done, setDone] = useState("Press anything")
  return (
    <Section title={done}>
      <CalendarWidget
        kind={CARE_ITEMS}
        DayItem={ChildCalendarDayItem}
        testID="calendar"
        iconButton={{ name: "add", onPress: () => setDone("Add") }}
        onOpen={() => setDone("Open")}
        onEdit={day => setDone(`Edit ${day}`)}
        onDaySelected={setDone}
        items={ITEMS}
        appointments={[appointment(1, "Check-up"), appointment(2, "Dentist")]}
        marks={{
          [TODAY]: { pictograms: ["Calendar", "Shampoo", "Target"], hasKeyMoment: true },
          [addDays(TODAY, 2)]: { periods: [{ label: "Vaccination", duration: 3, position: 0 }] },
        }}
      />
    </Section>
  )
}
