import { localDate } from "@/domain/dates"
import { useAppSelector } from "@/store/hooks"
import { remoteConfig } from "@/store/slices/remoteConfig"

/** Which chat is offered: the professionals' rooms, the assistant, or none. */
export type ChatTarget = "default" | "ai" | "unavailable"

const isOn = (key: string) => remoteConfig().getValue(key).asBoolean()

/** The chats that are offered, the professionals' first. */
export const useAvailableChats = () => {
  const locale = useAppSelector(({ localization }) => localization.locale)
  const isTester = useAppSelector(({ user }) => !!user.data.profile?.aiChatTester)
  const chats: ChatTarget[] = []
  if (isOn("chatEnable") || (isOn("shouldCallKexo") && locale === "fr")) chats.push("default")
  if (isOn("chatAIFallbackEnable") || isTester) chats.push("ai")
  return chats
}

export const useChatType = () => {
  const [chatTarget = "unavailable"] = useAvailableChats()
  return { chatTarget, shouldCallKexo: isOn("shouldCallKexo") }
}

const OPENS = 8
const CLOSES = 22

/** The last Sunday of a month, at an hour of the device's clock. */
const getLastSunday = (year: number, month: number, hour: number) => {
  const lastDay = new Date(year, month + 1, 0)
  return new Date(year, month, lastDay.getDate() - lastDay.getDay(), hour)
}

const getParisOffset = (now: Date) => {
  const year = now.getUTCFullYear()
  const isSummer = now >= getLastSunday(year, 2, 2) && now < getLastSunday(year, 9, 3)
  return isSummer ? 2 : 1
}

const getHourText = (time: Date) => localDate(time).format(time.getMinutes() ? "H[h]mm" : "H[h]")

/** When the professionals answer: from 8 to 22 h in Paris, written as hours of the device's clock. */
export const getChatOpeningHours = (now = new Date()) => {
  const offset = getParisOffset(now)
  const atParisHour = (hour: number) => {
    const time = new Date(now)
    time.setUTCHours(hour - offset, 0, 0, 0)
    return time
  }
  const opening = atParisHour(OPENS)
  const closing = atParisHour(CLOSES)
  return {
    isOnline: opening <= now && now <= closing,
    openingHour: getHourText(opening),
    closingHour: getHourText(closing),
    isDifferentFromParis: -now.getTimezoneOffset() / 60 !== offset,
  }
}
