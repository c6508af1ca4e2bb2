import { useTranslation } from "react-i18next"
import { Animated } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { type FertiTip, useGetFertiTip } from "@/api/content/fertiTips"
import { CONTENT_TBA_BAR_HEIGHT, ContentTabBar } from "@/content/reading/ContentTabBar"
import { NavBar } from "@/design/bars/NavBar"
import { useScrollHandler } from "@/design/bars/ScrollingHeader/useScrollHandler"
import { useMarginBottom } from "@/design/ScreenFrame"
import { useScreenParams } from "@/navigation/useScreenParams"

import { FertiTipBody, FertiTipVoice } from "./FertiTipReader"
import { useTrackFertiTip } from "./useTrackFertiTip"

/** One tip, opened by itself. */
const FertiTipScreen = () => {
  const { t } = useTranslation()
  const { tipId, tip: known } = useScreenParams<{ tipId: number; tip: FertiTip }>()
  const query = useGetFertiTip(tipId)
  const tip = query.data ?? known
  useTrackFertiTip(tip)
  const { top } = useSafeAreaInsets()
  const paddingBottom = useMarginBottom(CONTENT_TBA_BAR_HEIGHT + 24)
  const { scrollY, scrollHandler } = useScrollHandler()
  return (
    <>
      <Animated.ScrollView
        onScroll={scrollHandler}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ flexGrow: 1, paddingTop: top + 24, paddingBottom }}
      >
        <NavBar title={t("FERTI_TIPS.TITLE")} style={{ marginHorizontal: 16 }} />
        <FertiTipBody {...query} data={tip} />
      </Animated.ScrollView>
      <FertiTipVoice tip={tip} />
      <ContentTabBar animatedScrollY={scrollY} />
    </>
  )
}

export default FertiTipScreen
