/*
 * Renders the two parts of a calendar card that belong to the selected day: its appointments and
 * its items. Each filters the full list it is given by the day, shows the first entries and leaves
 * the rest to a shared line with their count. The kind supplies the prefix of the translated
 * texts, the labels and the accent.
 */
import { useTranslation } from "react-i18next"

import { type Appointment, isOnDay } from "@/api/calendar/appointments"
import { IconButton } from "@/design/IconButton"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { getDayText, localDate } from "@/domain/dates"
import { capitalize } from "@/domain/text"

import { AppointmentCard } from "../../Appointments/AppointmentCard"
import { type ItemKind, useItemLabel } from "../items/itemKinds"
import { OutlineSelector } from "../items/OutlineSelector"

/**
 * The limit is used twice, to cut the list and to count the rest, and both must agree.
 */
const SHOWN_ITEMS = 3

/**
 * The count may be negative, so callers can subtract without a check: two items give 2 - 3 = -1
 * and no line, five give 2 more.
 */
const Others = ({ kind, count }: { kind: ItemKind; count: number }) => {
  const { t } = useTranslation("translation", { keyPrefix: `${kind.calendar}.WIDGET` })
  return count > 0 ? (
    <Text font="bodyMdBold" align="center">
      {t("MORE", { count })}
    </Text>
  ) : null
}

/** The first appointment of a day, and how many more there are. */
export const WidgetAppointments = ({
  kind,
  appointments,
  day,
  onOpen,
}: {
  kind: ItemKind
  appointments: readonly Appointment[]
  day: string
  onOpen: (appointment: Appointment) => void
}) => {
  // The first one is the first in the order of the given list; nothing is sorted here.
  const [first, ...others] = appointments.filter(appointment => isOnDay(appointment, day))
  if (!first) return null
  const { title, description, start, end, reminder } = first
  return (
    <Stack gap={8}>
      <AppointmentCard
        type="appointment"
        {...{ title, description, start, end, reminder }}
        color="secondary"
        radius="md"
        onPress={() => onOpen(first)}
      />
      <Others kind={kind} count={others.length} />
    </Stack>
  )
}

/**
 * Unlike WidgetAppointments, this part is also shown for a day without entries, as it holds the
 * button to add one.
 */
interface WidgetItemsProps {
  kind: ItemKind
  items: readonly { symptom: string; date: string }[]
  day: string
  /** The names of tools with entries on the day. */
  tracked?: string
  onEdit: () => void
}

/** The first items of a day, with a link to all of them. */
export const WidgetItems = ({ kind, items, day, tracked, onEdit }: WidgetItemsProps) => {
  const { t } = useTranslation()
  const getLabel = useItemLabel(kind)
  // Days are compared as texts, so the check for the edit button relies on them sorting in the
  // order of time. A day after today gets no button.
  const today = getDayText()
  // The set keeps one of each symptom: two entries of the same one on a day give one label. This
  // also keeps the keys of the labels unique and the count of the others right. When the list is
  // empty, the names in tracked take its place, and an empty text there falls back to the message
  // for an empty day.
  const ofDay = [...new Set(items.filter(({ date }) => date === day).map(item => item.symptom))]
  const title = capitalize(localDate(day).format("ddd DD MMMM"))
  return (
    <Stack gap={8} padding={16} radius="md" color="secondary" accentScope={kind.accent}>
      <Stack.Row gap={8} align="center" minHeight={32}>
        <Text font="bodyMdBold" grow>
          {day === today ? `${title} (${t("COMMON.TODAY")})` : title}
        </Text>
        {day <= today && (
          <IconButton
            name={ofDay.length ? "edit" : "add"}
            variant="subtle"
            aria-label={t(`${kind.calendar}.DAY_DETAIL.TRACKING.${ofDay.length ? "EDIT" : "ADD"}`)}
            onPress={onEdit}
          />
        )}
      </Stack.Row>
      {ofDay.length ? (
        <Stack.Row wrap gap={8}>
          {ofDay.slice(0, SHOWN_ITEMS).map(item => (
            <OutlineSelector key={item} label={getLabel(item)} selected />
          ))}
        </Stack.Row>
      ) : (
        <Text style={{ minHeight: OutlineSelector.height }}>
          {tracked || t(`${kind.calendar}.WIDGET.EMPTY`)}
        </Text>
      )}
      <Others kind={kind} count={ofDay.length - SHOWN_ITEMS} />
    </Stack>
  )
}
