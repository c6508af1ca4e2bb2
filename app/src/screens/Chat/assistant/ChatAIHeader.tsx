/*
 * Draws the top of a conversation with the assistant: a picture with a badge, a name over a fixed
 * subtitle, and a button that leads to an information page. The name, picture and fallback come
 * from the caller, so nothing is loaded here, and the shared header frame adds the way back. The
 * function that opens the page takes no arguments and is exported, so it serves directly as a
 * press handler.
 */
import { useTranslation } from "react-i18next"
import { StyleSheet, View } from "react-native"

import { StaticContentsSlug } from "@/api/content/staticContent"
import { Avatar, type AvatarProps } from "@/design/Avatar"
import { Icon } from "@/design/Icon/Icon"
import { MoreInfo } from "@/design/MoreInfo"
import { Stack, type StackProps } from "@/design/Stack"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"

import { ChatHeader } from "../parts/ChatHeader"

/** The page that tells what the assistant is and isn't. */
export const openAssistantPage = () =>
  navigate(COMMON_SCREEN_STACK.CMS_INFO_SCREEN, {
    slug: StaticContentsSlug.irraMainInfo,
    cover: require("@/resources/images/info_cover_default.webp"),
  })

interface ChatAIHeaderProps extends Pick<StackProps, "style"> {
  /**
   * May be missing, for instance while the caller hasn't found the child; the heading is then
   * empty and `name[0]` gives the avatar no initials.
   */
  name?: string
  avatar?: string
  fallback: AvatarProps["fallback"]
}

/** Whom a conversation with the assistant is about. */
export const ChatAIHeader = ({ name = "", avatar, fallback, style }: ChatAIHeaderProps) => {
  const { t } = useTranslation()
  return (
    <ChatHeader style={style}>
      <View>
        <Avatar
          picture={avatar}
          fallback={fallback}
          initials={name[0]}
          color="accentSecondary"
          accent="lilac"
        />
        <Stack color="primary" radius="round" overflow="hidden" style={styles.badge}>
          <Icon name="custom:logo_qel_short" size={18} />
        </Stack>
      </View>
      <Stack grow style={styles.names}>
        <Text font="h3" role="heading" numberOfLines={1}>
          {name}
        </Text>
        <Text font="bodySm" color="secondary">
          {t("CHAT.HEADER.AI.SUB_TITLE")}
        </Text>
      </Stack>
      <MoreInfo aria-label={t("CHAT.IA_TAB.CTA")} onPress={openAssistantPage} />
    </ChatHeader>
  )
}

/**
 * The badge is placed against the `View` around the avatar. A basis of 0 lets the names take only
 * the room that is left, so a long name is cut to one line and doesn't push the button away.
 */
const styles = StyleSheet.create({
  badge: { position: "absolute", right: 0, bottom: 0 },
  names: { flexBasis: 0 },
})
