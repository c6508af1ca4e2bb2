/*
 * Ends the recap with a header and a list of buttons that lead to other parts of the app. The list
 * pairs an icon and a translation key with a navigation call, and each entry becomes a row with
 * its own entrance on the playback clock. A press closes the recap first and then opens the chosen
 * destination.
 */
import { useTranslation } from "react-i18next"
import Animated from "react-native-reanimated"

import { Icon, type IconName } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import { inChat, inTabs, toRoute } from "@/navigation/destinations"
import { navigate } from "@/navigation/navigate"
import { CHAT_STACK, TAB_NAMES } from "@/navigation/routes"

import { goToPregnancyCalendarScreen } from "../../Calendar/openCalendar"
import { Story } from "../../Stories/player/Story"
import { type AnimationWindow, stagger, useScaleInBounceAnimation } from "../kit/motion"
import { SlideHeader } from "../kit/SlideHeader"
import { StoryOutlineButton } from "../kit/StoryOutlineButton"
import { PALE } from "../kit/StoryPill"
import { SLIDE_MARGIN } from "../kit/slideSizes"
import { WrapSlide } from "../kit/WrapSlide"
import { LargeRing } from "../Ring"

/**
 * The rows take windows 1 to 3, and window 0 is not given to a row. A fourth row would need one
 * more duration here.
 */
const windowOf = stagger({ durations: [1000, 500, 500, 500] })

/**
 * The key is also the last part of the translation key for the label, as in ITEMS.CALENDAR, so a
 * new entry needs a text of that name.
 */
interface Way {
  key: string
  icon: IconName
  open: () => void
}

const getWays = (): Way[] => [
  {
    key: "CONTENT",
    icon: "folder_open",
    open: () => navigate(...toRoute(inTabs(TAB_NAMES.EXPLORE))),
  },
  {
    key: "IRRA",
    icon: "custom:irra_bubble_outline",
    open: () => navigate(...toRoute(inChat(CHAT_STACK.ROOM_LIST_AI_SCREEN))),
  },
  { key: "CALENDAR", icon: "calendar_month", open: () => goToPregnancyCalendarScreen() },
]

/**
 * These two sizes lay out the row and also enter the label width below, which keeps the text
 * within the button. With a window of 390 and a margin of 16, that width is 390 - 48 - 48 - 16 -
 * 64 = 214.
 */
const DISC = 48
const GAP = 16
/** The space for a button's label, beside the disc and the arrow. */
const LABEL_WIDTH = DEVICE_CONSTANTS.WINDOW_WIDTH - 3 * SLIDE_MARGIN - DISC - GAP - 64

interface WayRowProps {
  icon: IconName
  label: string
  config: AnimationWindow
  onPress: () => void
}

/**
 * This is a component and not inline markup because hooks can't be called inside the loop over the
 * entries. The minimum width of 0 lets the button shrink beside the disc when its label is long.
 */
const WayRow = ({ icon, label, config, onPress }: WayRowProps) => {
  const { elapsedMs } = Story.usePlayback()
  const look = useScaleInBounceAnimation({ elapsedMs, config })
  return (
    <Animated.View style={look}>
      <Stack.Row align="center" gap={GAP}>
        <Stack
          width={DISC}
          height={DISC}
          radius="round"
          color={PALE}
          align="center"
          justify="center"
        >
          <Icon name={icon} size={32} color="accentPrimary" aria-hidden />
        </Stack>
        <Stack grow style={{ minWidth: 0 }}>
          <StoryOutlineButton
            label={label}
            labelWidth={LABEL_WIDTH}
            withChevron
            onPress={onPress}
          />
        </Stack>
      </Stack.Row>
    </Animated.View>
  )
}

/** The last slide of the recap, with links to more. */
export const PregnancyWrapStoryOutro = ({ onClose }: { onClose: () => void }) => {
  const { t } = useTranslation("translation", { keyPrefix: "WRAP.PREGNANCY.OUTRO" })
  return (
    <WrapSlide accent="lilac" background={<LargeRing />}>
      <SlideHeader
        title={t("TITLE")}
        label={t("PILL")}
        numberOfLines={3}
        maxFontSize={72}
        place={{ translateY: 8, rotate: -5 }}
      />
      <Stack grow justify="center" gap={32} paddingHorizontal={8}>
        {getWays().map(({ key, icon, open }, index) => (
          <WayRow
            key={key}
            icon={icon}
            label={t(`ITEMS.${key}`)}
            config={windowOf(index + 1)}
            onPress={() => {
              // The order matters: the recap is told to close before the navigation call, so the
              // destination is opened after the close has been requested.
              onClose()
              open()
            }}
          />
        ))}
      </Stack>
    </WrapSlide>
  )
}
