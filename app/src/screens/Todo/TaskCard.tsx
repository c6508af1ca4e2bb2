/*
 * Draws a task as a card with a round tick, a title and a reminder line. It holds no state: what
 * can be pressed, and whether the texts look active, depends on which handlers the caller passes.
 * The card and its title row share onCardPress, the card as a large touch area and the row as the
 * checkbox with its label and state.
 */
import { useTranslation } from "react-i18next"

import type { TodoTask } from "@/api/todo"
import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { localDate } from "@/domain/dates"

/**
 * Also sets the indent of the reminder line: 24 plus the title row's gap of 12 makes 36, which
 * puts the reminder under the title instead of under the tick. A new gap has to be changed in both
 * places.
 */
const TICK_SIZE = 24

interface TaskCardProps extends Pick<TodoTask, "title" | "reminder"> {
  isDone?: boolean
  /** Ticks the task. Without it the card is only an example. */
  onCardPress?: () => void
  /**
   * Without it the label for adding a reminder appears in the secondary colour and cannot be
   * pressed.
   */
  onReminderPress?: () => void
}

const Tick = ({ isDone }: { isDone: boolean }) => (
  <Stack
    width={TICK_SIZE}
    height={TICK_SIZE}
    radius="round"
    align="center"
    justify="center"
    borderWidth={isDone ? 0 : 1}
    borderColor="secondary"
    color={isDone ? "primaryInverse" : undefined}
  >
    {isDone && <Icon name="check" size={16} color="primaryInverse" />}
  </Stack>
)

/**
 * A set reminder comes first and shows its day, such as "28 March" in English, struck through once
 * the task is done.
 */
const Reminder = ({ reminder, isDone, onReminderPress }: Omit<TaskCardProps, "title">) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.TODO.PERSO.TASK.REMINDER" })
  if (reminder)
    return (
      <Text font="bodySm" color="secondary" decorationLine={isDone ? "line-through" : undefined}>
        {t("DETAIL", { date: localDate(reminder).format("D MMMM") })}
      </Text>
    )
  // A finished task without a reminder no longer offers to add one.
  if (isDone) return null
  const label = (
    <Text
      font="bodySm"
      decorationLine="underline"
      color={onReminderPress ? "primary" : "secondary"}
    >
      {t("LABEL")}
    </Text>
  )
  return onReminderPress ? (
    <Pressable feedback="opacity" hitSlop={14} alignSelf="flex-start" onPress={onReminderPress}>
      {label}
    </Pressable>
  ) : (
    label
  )
}

export const TaskCard = ({
  title,
  reminder,
  isDone = false,
  onCardPress,
  onReminderPress,
}: TaskCardProps) => (
  <Card
    radius="md"
    padding={16}
    gap={4}
    grow
    onPress={onCardPress}
    // Its title is the checkbox that screen readers and the keyboard reach.
    accessible={false}
    tabIndex={-1}
    accessibilityRole="none"
  >
    <Pressable
      feedback="none"
      role="checkbox"
      aria-checked={isDone}
      aria-label={title}
      hitSlop={12}
      onPress={onCardPress}
      direction="row"
      align="center"
      gap={12}
    >
      <Tick isDone={isDone} />
      <Text
        grow
        font="bodyMdBold"
        color={onCardPress ? "primary" : "secondary"}
        decorationLine={isDone ? "line-through" : undefined}
      >
        {title}
      </Text>
    </Pressable>
    <Stack paddingLeft={TICK_SIZE + 12}>
      <Reminder reminder={reminder} isDone={isDone} onReminderPress={onReminderPress} />
    </Stack>
  </Card>
)
