/*
 * Lays out a tracker's home screen: a navigation bar with help, the tracker's own content in a
 * scroll view, and a floating button for adding an entry. While loading, only the bar and a loader
 * are shown, so neither the content nor the button is mounted. Wording comes from the translations
 * under the `texts` prefix.
 */
import type { PropsWithChildren, ReactNode } from "react"
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { NavBar } from "@/design/bars/NavBar"
import type { ImageSource } from "@/design/Image"
import { Loader } from "@/design/Loader"
import { MoreInfo } from "@/design/MoreInfo"
import { Stack } from "@/design/Stack"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"

import { FloatingButton } from "./FloatingButton"
import type { TrackerTexts } from "./trackerTexts"

type TrackerHomeProps = PropsWithChildren<{
  texts: TrackerTexts
  /** The picture above the explanation that the help button opens. */
  cover: ImageSource
  /** Beside the help button. */
  extraButtons?: ReactNode
  /** The first entries are on their way: a loader takes the page's place. */
  isLoading?: boolean
  onAdd: () => void
  addButtonId: string
}>

/** The frame of a tracker's home screen. */
export const TrackerHome = ({
  texts,
  cover,
  extraButtons,
  isLoading = false,
  onAdd,
  addButtonId,
  children,
}: TrackerHomeProps) => {
  // All keys below are relative to this prefix, so a tracker's texts need NAVBAR, INFO.TITLE,
  // INFO.DESCRIPTION and EMPTY.CTA.
  const { t } = useTranslation("translation", { keyPrefix: texts })
  const { top, bottom } = useSafeAreaInsets()
  // Shared by both states, so that the bar keeps its place when the loader gives way to the page.
  const place = { paddingTop: top + 16, paddingHorizontal: 16 }
  if (isLoading) {
    return (
      <Stack style={[{ flex: 1 }, place]}>
        <NavBar title={t("NAVBAR")} />
        <Loader size="lg" style={{ flex: 1 }} />
      </Stack>
    )
  }

  // Passed whole as the parameters of the info screen; the title also names the help button for
  // screen readers.
  const info = { title: t("INFO.TITLE"), content: t("INFO.DESCRIPTION"), cover }
  // The button is a sibling of the scroll view, so it doesn't scroll along. The extra bottom
  // padding lets the last content be scrolled clear of the screen's lower end.
  return (
    <>
      <Stack.Scroll
        {...place}
        paddingBottom={bottom + 88}
        gap={24}
        showsVerticalScrollIndicator={false}
        bounces={false}
        overScrollMode="never"
      >
        <NavBar
          title={t("NAVBAR")}
          RightComponent={
            <>
              <MoreInfo
                accessibilityLabel={info.title}
                onPress={() => navigate(COMMON_SCREEN_STACK.INFO_SCREEN, info)}
              />
              {extraButtons}
            </>
          }
        />
        {children}
      </Stack.Scroll>
      <FloatingButton accessibilityLabel={t("EMPTY.CTA")} testID={addButtonId} onPress={onAdd} />
    </>
  )
}
