import { type ComponentType, Fragment, type RefObject, useMemo } from "react"
import { useTranslation } from "react-i18next"

import type { ImageSource } from "@/design/Image"
import type { DateValue } from "@/domain/dates"
import type { Kid } from "@/domain/user"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"

import { createChildScreen } from "../child/createChildScreen"
import type { Tracker, TrackerEntry } from "../tracker"
import { CalendarSection } from "./CalendarSection"
import {
  ContentRecommendationCard,
  type ContentRecommendationType,
} from "./ContentRecommendation/ContentRecommendationCard"
import { HistorySection } from "./HistorySection"
import { TrackerPage } from "./TrackerPage"

export interface SectionProps<Entry> {
  child: Kid
  /** Newest first, as far back as the page has loaded them. */
  entries: readonly Entry[]
  /** Loads the entries back to a day. */
  onDisplayEarlier: (date: DateValue) => void
}

interface HomePage<Entry> {
  /** The picture above the explanation that the help button opens. */
  cover?: ImageSource
  recommendation: ContentRecommendationType
  addButtonId: string
  /** Opens the screen that adds an entry, at a certain time if the parent has pressed one. */
  openAdd: (child: Kid, entries: readonly Entry[], date?: number) => void
  /** Shows what the child is doing now or did last. */
  Current?: ComponentType<SectionProps<Entry>>
  Summary?: ComponentType<SectionProps<Entry>>
  Statistics?: ComponentType<SectionProps<Entry>>
  /** Beside the help button. */
  ExtraButtons?: ComponentType
}

/** The home screen of a tracker. It reads the child's entries once and hands them to its sections. */
export const createTrackerHome = <Entry extends TrackerEntry>(
  tracker: Tracker<Entry>,
  { cover, recommendation, addButtonId, openAdd, Current, Summary, ...page }: HomePage<Entry>,
) =>
  createChildScreen(
    tracker.tool,
    ({ child, childList, selectChild }) => {
      const { t } = useTranslation("translation", { keyPrefix: tracker.texts })
      const today = useRefreshEveryDay()
      // biome-ignore lint/correctness/useExhaustiveDependencies: each day begins with its own week
      const week = useMemo((): RefObject<string[] | undefined> => ({ current: undefined }), [today])
      const list = tracker.useList(child)
      const section = { child, entries: list.data, onDisplayEarlier: list.handleDisplayEarlier }
      const add = (date?: number) => openAdd(child, list.data, date)
      return (
        <TrackerPage
          title={t("NAVBAR")}
          info={{ title: t("INFO.TITLE"), content: t("INFO.DESCRIPTION"), cover }}
          extraButtons={page.ExtraButtons && <page.ExtraButtons />}
          top={Current && <Current key={child.id} {...section} />}
          reading={list}
          addButton={{
            accessibilityLabel: t("EMPTY.CTA"),
            testID: addButtonId,
            onPress: () => add(),
          }}
        >
          {/* Left open overnight, the page begins the new day afresh. */}
          <Fragment key={`${today} ${child.id}`}>
            <CalendarSection
              {...section}
              tracker={tracker}
              childList={childList}
              onSelectChild={selectChild}
              onAdd={add}
              week={week}
            />
            <ContentRecommendationCard type={recommendation} />
            {Summary && <Summary {...section} />}
            {page.Statistics && <page.Statistics {...section} />}
            <HistorySection {...section} tracker={tracker} onAdd={() => add()} />
          </Fragment>
        </TrackerPage>
      )
    },
    { isOneForAll: true },
  )
