import type { PropsWithChildren, ReactNode } from "react"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { NavBar } from "@/design/bars/NavBar"
import type { IconButtonProps } from "@/design/IconButton"
import { getReadState, Loaded, type Reading } from "@/design/Loaded"
import { Stack } from "@/design/Stack"

import { FloatingButton } from "./FloatingButton"
import { InfoButton, type TrackerInfo } from "./InfoButton"

type TrackerPageProps = PropsWithChildren<{
  title: string
  /** What the help button opens. */
  info?: TrackerInfo
  /** At the right of the title, after the help button. */
  extraButtons?: ReactNode
  /** Content that doesn't need the entries: it is shown even if they can't be loaded. */
  top?: ReactNode
  /** The entries that the page is about. */
  reading: Reading
  addButton?: Pick<IconButtonProps, "disabled" | "style"> & {
    accessibilityLabel: string
    testID: string
    onPress: () => void
  }
}>

/** The frame of a tracker's home screen. Entries can also be added without a network. */
export const TrackerPage = ({
  title,
  info,
  extraButtons,
  top,
  reading,
  addButton,
  children,
}: TrackerPageProps) => {
  const insets = useSafeAreaInsets()
  return (
    <>
      <Stack.Scroll
        paddingTop={insets.top + 16}
        paddingHorizontal={16}
        paddingBottom={insets.bottom + 88}
        gap={24}
        contentContainerStyle={{ flexGrow: 1 }}
        showsVerticalScrollIndicator={false}
        bounces={false}
        overScrollMode="never"
      >
        <NavBar
          title={title}
          RightComponent={
            <>
              {info && <InfoButton info={info} />}
              {extraButtons}
            </>
          }
        />
        {top}
        <Loaded reading={reading}>{children}</Loaded>
      </Stack.Scroll>
      {/* Shown once loaded, as a new entry starts from the last one. */}
      {addButton && getReadState(reading) !== "loading" && <FloatingButton {...addButton} />}
    </>
  )
}
