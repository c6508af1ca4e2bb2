/*
 * Shows a single daily tip with its header, text, voice and buttons. The route gives an id, a tip
 * already at hand, or both; the latter fills the screen until the query has data. In TipReader the
 * scroll position and the measured height of the header go into getTipMotion, whose results move
 * the action buttons and drive the title in the foreground header.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"
import { Animated, type LayoutChangeEvent } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { useDailyTipDetailQuery } from "@/api/content/dailyTips"
import { ForegroundHeader } from "@/content/reading/ForegroundHeader"
import { getAccentByTips } from "@/content/thumbnails/accents"
import { BackButton } from "@/design/bars/BackButton"
import { useScrollHandler } from "@/design/bars/ScrollingHeader/useScrollHandler"
import { useMarginBottom } from "@/design/ScreenFrame"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { ContentType } from "@/domain/contentKinds"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { UnreadScreen } from "../shared/UnreadScreen"
import { DailyTipActions } from "./TipActions"
import { TipText } from "./TipText"
import { DailyTipVoice } from "./TipVoice"
import { getTipMotion } from "./tipMotion"
import type { DailyTipDetail as Tip } from "./tips"
import { useDailyTipTrackers } from "./useTrackTips"

interface TipDetailHeaderProps {
  title: string
  source?: string | null
  onLayout: (event: LayoutChangeEvent) => void
}

const TipDetailHeader = ({ title, source, onLayout }: TipDetailHeaderProps) => {
  const { t } = useTranslation()
  // The inset is added to the padding rather than left outside, so the header's colour reaches up
  // behind the status bar. With an inset of 47 the text starts at 63.
  const { top } = useSafeAreaInsets()
  return (
    <Stack
      accent="lilac"
      color="accentSecondary"
      padding={16}
      paddingTop={top + 16}
      gap={16}
      onLayout={onLayout}
    >
      {/* Beside the button that leads back. */}
      <Text font="h2" style={{ marginLeft: 40, minHeight: 32 }}>
        {t("HOME.DAILY_TIPS.TIP_HEADER")}
      </Text>
      <Text font="h3" role="heading">
        {title}
      </Text>
      {/* Beside the tip's buttons. */}
      <Text font="bodySm" style={{ marginRight: 88, minHeight: 32 }}>
        {source}
      </Text>
    </Stack>
  )
}

const TipReader = ({ tip }: { tip: Tip }) => {
  const { top } = useSafeAreaInsets()
  const paddingBottom = useMarginBottom(24)
  const { scrollY, scrollHandler } = useScrollHandler()
  // Zero until the header has been laid out. The action buttons take their place from it, so they
  // are held back while it is zero; otherwise they would first show up in a wrong spot. A title
  // that wraps differently reports a new height and moves them.
  const [headerHeight, setHeaderHeight] = useState(0)
  const motion = getTipMotion({ scrollY, headerHeight, top })
  const accent = getAccentByTips({ type: ContentType.dailyTip, isPregnancy: tip.pregnancy })
  // Later siblings lie over earlier ones. The buttons stand outside the scroll view to stay within
  // reach, and they come after the foreground header so that it can't cover them.
  return (
    <Stack grow accentScope={accent}>
      <Animated.ScrollView
        testID="dailyTip"
        onScroll={scrollHandler}
        scrollEventThrottle={16}
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ flexGrow: 1, paddingBottom }}
      >
        <TipDetailHeader
          title={tip.title}
          source={tip.source}
          onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}
        />
        <TipText tip={tip} updatedAt={tip.updatedAt} />
      </Animated.ScrollView>
      <DailyTipVoice tip={tip} />
      <ForegroundHeader title={tip.title} progress={motion.title} />
      {headerHeight > 0 && (
        <Animated.View
          style={{
            position: "absolute",
            right: 16,
            top: motion.actionsTop,
            transform: [{ translateY: motion.actionsY }],
          }}
        >
          <DailyTipActions tip={tip} />
        </Animated.View>
      )}
      <Stack.Absolute top={top + 16} left={16}>
        <BackButton variant="secondary" />
      </Stack.Absolute>
    </Stack>
  )
}

/** One tip, opened by itself. */
const DailyTipDetail = () => {
  const { tipId, tip: known } = useScreenParams(COMMON_SCREEN_STACK.TIP_DETAIL_SCREEN)
  // The query runs even when the whole tip came along, as that one may be older or less complete;
  // its id serves when the route has no tipId.
  const query = useDailyTipDetailQuery(tipId ?? known?.id)
  // Gets the fetched tip, not the known one, so a tip shown from the route isn't handed over
  // before its query has data.
  useDailyTipTrackers(query.data)
  // Fetched data replaces the known tip as soon as it is there. If the query fails, the known one
  // stays on screen, and UnreadScreen appears just when there is neither.
  const tip = query.data ?? known
  return tip ? <TipReader tip={tip} /> : <UnreadScreen reading={query} />
}

export default DailyTipDetail
