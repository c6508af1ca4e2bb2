/*
 * Shows who sent the message and when, beside a back button and, for a picture, a menu to save it.
 * Sender and time come as props, but the medium is read from the `mediaViewer` slice, so the menu
 * follows the page in view. A save runs through `useSavePicture`; if the permission is refused, a
 * modal offers the way to the settings.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { BackButton } from "@/design/bars/BackButton"
import { MenuAction, OverlayActionMenu } from "@/design/overlays/OverlayActionMenu"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { openSettings } from "@/platform/page/linking"
import { useAppSelector } from "@/store/hooks"
import { StoragePermissionModal } from "./StoragePermissionModal"
import { useSavePicture } from "./useSavePicture"

/**
 * Added to the top inset and used alone at the bottom: an inset of 40 gives 48 above and 8 below.
 */
export const VERTICAL_PADDING = 8

/**
 * The header gives this a key with the medium's id, so moving to another picture starts with a
 * closed menu and no modal.
 */
const PictureMenu = ({ address }: { address: string }) => {
  const { t } = useTranslation()
  const [isOpen, setIsOpen] = useState(false)
  const [isRefused, setIsRefused] = useState(false)
  const { isSaving, save } = useSavePicture({ onRefused: () => setIsRefused(true) })
  return (
    <>
      <OverlayActionMenu menuWidth={160} menuVisible={isOpen} onPress={() => setIsOpen(!isOpen)}>
        <MenuAction
          iconName="download"
          label={t("CHAT.IMAGE_VIEWER.ACTIONS.DOWNLOAD")}
          isLoading={isSaving}
          onPress={async () => {
            // The result is false only for a refused permission, so the menu closes after a failed
            // download too. After a refusal it stays open, and the user can try again.
            if (await save(address)) setIsOpen(false)
          }}
        />
      </OverlayActionMenu>
      <StoragePermissionModal
        isVisible={isRefused}
        onClose={() => setIsRefused(false)}
        onPress={() => {
          // Hidden first, so that the modal isn't still there when the user comes back from the
          // settings.
          setIsRefused(false)
          openSettings()
        }}
      />
    </>
  )
}

interface MediaViewerHeaderProps {
  sender: string
  /** The time of the message. */
  date: string
  onClose: () => void
  onLayout?: (event: LayoutChangeEvent) => void
  style?: StyleProp<ViewStyle>
}

export const MediaViewerHeader = ({
  sender,
  date,
  onClose,
  onLayout,
  style,
}: MediaViewerHeaderProps) => {
  const { top } = useSafeAreaInsets()
  const current = useAppSelector(state => state.mediaViewer.current)
  return (
    <View onLayout={onLayout} style={style}>
      <Stack.Row
        color="primary"
        align="center"
        gap={24}
        paddingHorizontal={16}
        paddingBottom={VERTICAL_PADDING}
        style={{ paddingTop: top + VERTICAL_PADDING }}
      >
        <BackButton onPress={onClose} />
        <Stack grow style={{ flexShrink: 1 }}>
          <Text font="bodyLgBold" numberOfLines={1}>
            {sender}
          </Text>
          <Text>{date}</Text>
        </Stack>
        {current?.type === "image" && <PictureMenu key={current.id} address={current.uri} />}
      </Stack.Row>
    </View>
  )
}
