/*
 * Edits one day of a diary, for a child or a pregnancy, depending on the `DiaryKind` it is given.
 * `useDayDraft` holds the ticks and the comment for the chosen day, `Groups` and the text field
 * change that draft, and `submit` passes `draft.change` to `useSaveDay`. After a save the screen
 * is left through `onNext`; after a failure the day is read again. Which groups are visible is a
 * separate setting, changed in `GroupsBottomSheet` and not part of the save.
 */
import { type ReactNode, useState } from "react"
import { useTranslation } from "react-i18next"

import { FIRST_CALENDAR_DAY } from "@/api/calendar/firstDay"
import { Button } from "@/design/Button"
import { DatePicker } from "@/design/inputs/DatePicker"
import { MultilineTextInput } from "@/design/inputs/MultilineTextInput"
import { Loaded } from "@/design/Loaded"
import { usePopup } from "@/design/overlays/Popup"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import type { ItemGroup } from "@/domain/calendarItems"
import { getDayText } from "@/domain/dates"
import type { Kid } from "@/domain/user"
import { goBack } from "@/navigation/navigate"
import { EntryFooter, EntryScreen } from "@/trackers/entry/EntryScreen"

import type { DiaryKind } from "./diaryKinds"
import { GroupsBottomSheet } from "./GroupsBottomSheet"
import { ItemSection } from "./ItemSection"
import { OWN_GROUP } from "./itemKinds"
import { AddOwnItemButton, EditOwnItemsButton } from "./OwnItems"
import { useDayDraft } from "./useDayDraft"
import { useSaveDay } from "./useSaveDay"

type DayDraft = ReturnType<typeof useDayDraft>

/**
 * Draws a section for each group that is switched on. Hiding a group only takes its section away;
 * nothing here unticks its items.
 */
const Groups = ({ diary, draft }: { diary: DiaryKind; draft: DayDraft }) => {
  const { shown } = diary.useGroups()
  const { list: ownItems } = diary.useOwnItems()
  const section = (group: ItemGroup) => ({
    kind: diary,
    group,
    isTicked: draft.isTicked,
    onTick: draft.tick,
  })
  return diary.groups
    .filter(({ name }) => shown.includes(name))
    .map(group => {
      if (group.name !== OWN_GROUP)
        return <ItemSection key={group.name} {...section(group)} items={group.items} />
      // Adds the user's own items that the draft mentions, so one that was since deleted from the
      // list can still be unticked. Groups are compared by identity, so `getGroup` has to return
      // the object from `diary.groups`. Mentioned Teeth with own items Nap and Teeth gives Teeth,
      // Nap: the set drops the repeat.
      const mentioned = draft.mentioned.filter(item => diary.getGroup(item) === group)
      return (
        <ItemSection
          key={group.name}
          {...section(group)}
          items={[...new Set([...mentioned, ...ownItems])]}
          action={<EditOwnItemsButton diary={diary} />}
        >
          <AddOwnItemButton diary={diary} onMatch={item => draft.tick(item, true)} />
        </ItemSection>
      )
    })
}

export interface DayEditorProps {
  /** "YYYY-MM-DD": today when absent. */
  day?: string
  /** Set when there is no screen to go back to. */
  disableBack?: boolean
  /** Called after the save instead of going back. */
  onNext?: () => void
}

/** Edits the entries of a day: items to tick, and a note. */
export const DayEditor = ({
  diary,
  child,
  childSelector,
  day: firstDay = getDayText(),
  disableBack,
  onNext = goBack,
}: DayEditorProps & { diary: DiaryKind; child?: Kid; childSelector?: ReactNode }) => {
  const { t } = useTranslation()
  const say = (text: string) => t(`${diary.texts}.${text}`)
  const displayText = usePopup()
  // `firstDay` only sets the start: a later change of the prop isn't followed.
  const [day, setDay] = useState(firstDay)
  const [isCustomizing, setIsCustomizing] = useState(false)
  const draft = useDayDraft(diary, day, child)
  const { save, isSaving, failureAlert } = useSaveDay(diary, child, {
    leave: onNext,
    onFailure: () => void draft.readAgain(),
  })

  const submit = () => {
    // The picker ends at today, but a `day` from the props can lie beyond it. Comparing as text
    // works since "YYYY-MM-DD" is zero-padded with the year first: month 10 sorts after 09.
    if (day > getDayText()) displayText(say("ERROR.CANNOT_ADD_FUTURE"), "error")
    else void save(draft.change)
  }

  // The footer is outside `Loaded`, so its buttons are there during loading and `canSave` has to
  // hold back the save. Skip waits for a running save, or `onNext` could be called twice.
  return (
    <EntryScreen title={say("NAME")} noIcon={disableBack} RightComponent={childSelector}>
      <Stack gap={8}>
        <Text font="h3">{say("DATE")}</Text>
        <DatePicker
          mode="date"
          accessibilityLabel={say("DATE")}
          value={day}
          minimumDate={FIRST_CALENDAR_DAY}
          maximumDate={getDayText()}
          onChange={setDay}
        />
      </Stack>
      <Loaded reading={draft.reading}>
        <Groups diary={diary} draft={draft} />
        <Stack gap={8}>
          <Text font="h3">{say("COMMENTS.TITLE")}</Text>
          <MultilineTextInput
            accessibilityLabel={say("COMMENTS.TITLE")}
            placeholder={say("COMMENTS.INPUT_PLACEHOLDER")}
            value={draft.comment}
            onChangeText={draft.setComment}
          />
        </Stack>
      </Loaded>
      <EntryFooter>
        <Button
          size="lg"
          alignSelf="stretch"
          label={say("CTA")}
          disabled={!draft.canSave}
          isLoading={isSaving}
          onPress={submit}
        />
        <Stack.Row justify="center" gap={8}>
          <Button variant="ghost" label={say("CUSTOMIZE")} onPress={() => setIsCustomizing(true)} />
          {disableBack && (
            <Button variant="ghost" label={t("COMMON.SKIP")} disabled={isSaving} onPress={onNext} />
          )}
        </Stack.Row>
      </EntryFooter>
      <GroupsBottomSheet
        diary={diary}
        isVisible={isCustomizing}
        onClose={() => setIsCustomizing(false)}
      />
      {failureAlert}
    </EntryScreen>
  )
}
