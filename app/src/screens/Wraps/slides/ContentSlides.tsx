/*
 * Builds the slides about read content: an intro, a total count and the three categories with the
 * highest counts. Each slide gets its data as optional props and covers itself with a `StoryLock`
 * when there is nothing to show. Entrances follow the playback's `elapsedMs`, in windows set next
 * to the slides that use them.
 */
import { useTranslation } from "react-i18next"
import { StyleSheet, View } from "react-native"
import Animated from "react-native-reanimated"

import type { PregnancyWrap } from "@/api/pregnancyWrap"
import { Icon } from "@/design/Icon/Icon"

import { Story } from "../../Stories/player/Story"
import { CountFigure } from "../kit/CountFigure"
import { stagger, useFadeUpAnimation, useScaleInBounceAnimation } from "../kit/motion"
import { EmptyPodium, Podium } from "../kit/Podium"
import { SectionIntro } from "../kit/SectionIntro"
import { SlideHeader } from "../kit/SlideHeader"
import { StoryLock } from "../kit/StoryLock"
import { PALE, StoryPillText } from "../kit/StoryPill"
import { BELOW_HEADER } from "../kit/slideSizes"
import { TextScale } from "../kit/TextScale"
import { WrapSlide } from "../kit/WrapSlide"

const PREFIX = { keyPrefix: "WRAP.PREGNANCY.CONTENT" }

export const PregnancyWrapStoryContentIntro = () => {
  const { t } = useTranslation("translation", PREFIX)
  return (
    <SectionIntro
      accent="mandarin"
      title={t("INTRO.TITLE")}
      label={t("INTRO.SUBTITLE")}
      next={t("INTRO.CTA")}
      icon="folder_open"
    />
  )
}

/**
 * Each window starts 20% of its duration before the previous one ends: 0 to 500, 400 to 900 and
 * 800 to 1300 ms. The folder, the figure and the label thus appear in one flowing movement.
 */
const countWindow = stagger({ durations: [500, 500, 500], overlapRatio: 0.2 })

export const PregnancyWrapStoryContentCount = ({ count }: { count?: number }) => {
  const { t } = useTranslation("translation", PREFIX)
  const { elapsedMs } = Story.usePlayback()
  const folder = useScaleInBounceAnimation({ elapsedMs, config: countWindow(0) })
  const figure = useScaleInBounceAnimation({ elapsedMs, config: countWindow(1) })
  const label = useScaleInBounceAnimation({ elapsedMs, config: countWindow(2) })
  // Compares with undefined because 0 is a real count: it is shown as "0" without a lock, while a
  // missing count gives "-" behind the lock.
  const isKnown = count !== undefined
  return (
    <WrapSlide
      accent="mandarin"
      gap={16}
      lock={!isKnown && <StoryLock label={t("ERROR_STATE")} style={styles.lock} />}
    >
      <TextScale role="heading" numberOfLines={2} maxFontSize={64}>
        {t("COUNT.TITLE")}
      </TextScale>
      <CountFigure
        figure={isKnown ? String(count) : "-"}
        color="accentPrimary"
        figureStyle={figure}
        label={<StoryPillText label={t("CONTENT_COUNT", { count })} style={styles.label} />}
        labelStyle={label}
      >
        {size => (
          <Animated.View style={folder}>
            <Icon name="folder_fill" size={size} color={PALE} />
          </Animated.View>
        )}
      </CountFigure>
      <TextScale numberOfLines={2} maxFontSize={64}>
        {t("COUNT.FOOTER")}
      </TextScale>
    </WrapSlide>
  )
}

/**
 * Runs from 800 to 1800 ms, so the lock begins to rise just before the label of `SlideHeader`
 * lands at 1000 ms.
 */
const LOCK_WINDOW = { duration: 1000, offset: 800 }

type Categories = NonNullable<PregnancyWrap["content"]>["byCategory"]

/** The categories, most read first; equal ones in the service's order. */
export const rankCategories = (categories: Categories = {}) =>
  Object.entries(categories)
    .map(([category, count]) => ({ category, count }))
    .sort((one, other) => other.count - one.count)
    .slice(0, 3)

/**
 * Missing `categories` and an empty object both lead to an empty podium, but the lock names an
 * error for the first and an empty state for the second. `isLocked` is passed by hand because the
 * lock is placed below the header and not given as `lock`, from which `WrapSlide` would derive it.
 * A `bottomSpace` of 0 also drops the bottom inset, so the podium reaches the edge of the screen.
 */
export const PregnancyWrapStoryContentTop3 = ({ categories }: { categories?: Categories }) => {
  const { t } = useTranslation("translation", PREFIX)
  const { elapsedMs } = Story.usePlayback()
  // Called even when the podium is shown, since hooks have to run in the same order on every
  // render.
  const lock = useFadeUpAnimation({ elapsedMs, config: LOCK_WINDOW })
  // Counts of { a: 2, b: 5, c: 2, d: 1 } give b, a, c: the tie keeps its order and the fourth is
  // dropped.
  const items = rankCategories(categories).map(({ category, count }) => ({
    name: category,
    count,
    figure: String(count),
    unit: t("CONTENT_COUNT", { count }),
  }))
  return (
    <WrapSlide accent="mandarin" gap={BELOW_HEADER} bottomSpace={0} isLocked={!items.length}>
      <View>
        <TextScale role="heading" maxFontSize={64}>
          {t("TOP_3.TITLE")}
        </TextScale>
        <SlideHeader
          title={t("TOP_3.SUBTITLE")}
          label={t("TOP_3.PILL")}
          numberOfLines={1}
          place={{ translateY: 8, rotate: -5 }}
        />
      </View>
      {items.length ? (
        <Podium items={items} />
      ) : (
        <View style={{ flex: 1 }}>
          <EmptyPodium />
          <StoryLock
            label={t(categories ? "TOP_3.EMPTY_STATE" : "ERROR_STATE")}
            style={[styles.lock, lock]}
          />
        </View>
      )}
    </WrapSlide>
  )
}

/**
 * The lock's content sits at the bottom of its cover, so `paddingBottom` lifts it off the edge
 * while the gradient still fills the whole area.
 */
const styles = StyleSheet.create({
  label: { transform: [{ rotate: "-5deg" }] },
  lock: { paddingHorizontal: 16, paddingBottom: 32 },
})
