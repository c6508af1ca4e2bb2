/*
 * Shows the symptoms of a day as chips under group headings. `getShownGroups` settles which groups
 * appear and in what order, and `renderGroup` fills each with its items. The selection belongs to
 * the caller: a press only goes up through `onPress`, and the chip changes once a new
 * `selectedSymptoms` comes down. Notes are the exception among the groups, as their items come
 * from the store and the selection instead of a fixed list.
 */
import { useMemo, useState } from "react"
import { useTranslation } from "react-i18next"

import { useCycleDataList } from "@/api/cycleData"
import { useCyclePreferences } from "@/api/cyclePreferences"
import { Button } from "@/design/Button"
import { Chip } from "@/design/bars/ScrollableTabBar/Chip"
import { hitSlop } from "@/design/IconButton"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { type CycleSymptomGroupKey, SymptomsGroup } from "@/domain/cycleSymptoms"
import { useAppSelector } from "@/store/hooks"

import { AddNoteComponent } from "./AddNoteComponent"
import { ModifyNoteComponent } from "./ModifyNoteComponent"
import { getNotes, getShownGroups, type SymptomSelection } from "./selection"

type Press = (group: CycleSymptomGroupKey, symptom: string) => void

interface SymptomsListProps {
  /** "YYYY-MM-DD" */
  selectedDay: string
  /**
   * Keyed by item key or by the note's text; an entry that is absent counts as not chosen.
   */
  selectedSymptoms: SymptomSelection
  /** Without it the list can only be read. */
  onPress?: (...press: [...Parameters<Press>, saveNow?: boolean, goBack?: boolean]) => void
  /** Leaves out what isn't chosen. */
  selectedOnly?: boolean
}

/**
 * The sheet stands outside the `hasNotes` condition on purpose: removing the last note hides the
 * button at once, and a sheet inside the condition would be unmounted instead of being closed.
 */
const NotesHeader = () => {
  const { t } = useTranslation()
  const hasNotes = useAppSelector(state => state.symptomsNotes.data.length > 0)
  const [isEditing, setIsEditing] = useState(false)
  return (
    <>
      {hasNotes && (
        <Button
          variant="ghost"
          label={t("COMMON.EDIT_LABEL")}
          rightIcon={{ name: "chevron_right" }}
          hitSlop={hitSlop.medium}
          onPress={() => setIsEditing(true)}
        />
      )}
      <ModifyNoteComponent isVisible={isEditing} onClose={() => setIsEditing(false)} />
    </>
  )
}

/**
 * By the time `onAdd` is called, the note has been normalised and added to the store.
 */
const AddNoteButton = ({ onAdd }: { onAdd: (note: string) => void }) => {
  const { t } = useTranslation()
  const [isAdding, setIsAdding] = useState(false)
  return (
    <>
      <Button
        label={t("FERTILITY.SYMPTOMS.NOTES.ADD_NOTE")}
        rightIcon={{ name: "add" }}
        onPress={() => setIsAdding(true)}
      />
      <AddNoteComponent isVisible={isAdding} onSubmit={onAdd} onClose={() => setIsAdding(false)} />
    </>
  )
}

/** Red is the colour of the period, as in the calendar. */
const OF_THE_PERIOD: readonly CycleSymptomGroupKey[] = ["MENSTRUATION_FLOW", "PAIN"]

/** The symptoms of a day, group by group, to choose from or to read. */
export const SymptomsList = ({
  selectedDay,
  selectedSymptoms,
  onPress,
  selectedOnly = false,
}: SymptomsListProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FERTILITY.SYMPTOMS" })
  const { data: cycles } = useCycleDataList()
  // Undefined until the preferences are there; `getShownGroups` then uses the order for tracking.
  const purpose = useCyclePreferences().data?.purpose
  const preferences = useAppSelector(state => state.symptomPreferences)
  const ownNotes = useAppSelector(state => state.symptomsNotes.data)

  // The memo compares the selection by reference, so the caller has to pass a new map for a
  // change. Altering the old one in place would leave the groups as they were.
  const groups = useMemo(
    () =>
      getShownGroups({
        day: selectedDay,
        selection: selectedSymptoms,
        cycles,
        purpose,
        preferences,
        selectedOnly,
      }),
    [selectedDay, selectedSymptoms, cycles, purpose, preferences, selectedOnly],
  )

  // Notes are shown as written, while items are translated by group and key: HAPPY in EMOTIONS
  // reads EMOTIONS.HAPPY below the prefix. Without `onPress` the chips get no handler.
  const renderGroup = (group: CycleSymptomGroupKey) => {
    const isNotes = group === "NOTES"
    // The selection is included so that a recorded note still shows after the user has taken it
    // off their own list.
    const items = isNotes ? getNotes(selectedSymptoms, ownNotes) : SymptomsGroup[group]
    // With `selectedOnly` there are no note controls. Otherwise editing is offered even without
    // `onPress`, but adding needs it, since a new note is chosen through it.
    const canAddNotes = isNotes && !selectedOnly
    return (
      <Stack key={group} gap={12}>
        <Stack.Row justify="space-between" align="center" minHeight={32}>
          <Text font="bodyMdBold" role="heading">
            {t(`${group}.TITLE`)}
          </Text>
          {canAddNotes && <NotesHeader />}
        </Stack.Row>
        <Stack.Row wrap gap={8}>
          {items
            .filter(item => !selectedOnly || selectedSymptoms.get(item))
            .map(item => (
              <Chip
                key={item}
                label={isNotes ? item : t(`${group}.${item}`)}
                variant={OF_THE_PERIOD.includes(group) ? "danger" : "primary"}
                isSelected={!!selectedSymptoms.get(item)}
                onPress={onPress && (() => onPress(group, item))}
              />
            ))}
          {canAddNotes && onPress && (
            <AddNoteButton
              onAdd={note => {
                // A press on what is chosen already would take it back.
                if (!selectedSymptoms.get(note)) onPress("NOTES", note, false, false)
              }}
            />
          )}
        </Stack.Row>
      </Stack>
    )
  }

  return <Stack gap={24}>{groups.map(renderGroup)}</Stack>
}
