import { createContext, type PropsWithChildren, useContext, useEffect, useState } from "react"

import { type LiveConnection, openLiveConnection } from "@/platform/device/liveConnection"
import { onReachabilityChange } from "@/platform/device/reachability"
import { BuildEnv } from "@/platform/start/buildEnv"
import { useAppSelector } from "@/store/hooks"
import { APP_STATE } from "@/store/slices/appState"

import { useTokens } from "../session/tokens"

export const SocketEvents = {
  NEW_MOBILE_DISCUSSION_EVENT: "NEW_MOBILE_DISCUSSION_EVENT",
  UPDATE_MOBILE_DISCUSSION_EVENT: "UPDATE_MOBILE_DISCUSSION_EVENT",
  USER_IS_TYPING: "USER_IS_TYPING",
  USER_CANCELED_TYPING: "USER_CANCELED_TYPING",
  SOCKET_ENTERED_CHAT_THREAD: "SOCKET_ENTERED_CHAT_THREAD",
  SOCKET_LEFT_CHAT_THREAD: "SOCKET_LEFT_CHAT_THREAD",
  NEW_CHAT_MESSAGE: "NEW_CHAT_MESSAGE",
  AI_REFUSED_CHAT_MESSAGE: "AI_REFUSED_CHAT_MESSAGE",
} as const
type SocketEvent = keyof typeof SocketEvents

/** Why the assistant has refused to answer. */
export const IRRA_ERRORS = {
  INVALID_INPUT: "input/invalid",
  OUTPUT_CUT: "output/cut",
  UNKNOWN: "unknown",
} as const

const ADDRESS = BuildEnv.NEST_SOCKET_URL

const SocketContext = createContext<LiveConnection | undefined>(undefined)

const useIsReachable = () => {
  const [isReachable, setIsReachable] = useState(false)
  useEffect(() => onReachabilityChange(setIsReachable), [])
  return isReachable
}

/**
 * Gives the screens below a live connection for as long as the app can have one. Screens that find
 * none ask the service again and again instead.
 */
export const SocketProvider = ({
  shouldConnect = true,
  children,
}: PropsWithChildren<{ shouldConnect?: boolean }>) => {
  const [connection, setConnection] = useState<LiveConnection>()
  const token = useTokens().data?.jwt
  const isActive = useAppSelector(({ appState }) => appState.current === APP_STATE.ACTIVE)
  const isReachable = useIsReachable()
  const authorization =
    token && ADDRESS && isActive && isReachable && shouldConnect ? `jwt ${token}` : undefined

  useEffect(() => {
    if (!authorization) return
    const close = openLiveConnection({
      address: ADDRESS,
      authorization,
      onChange: setConnection,
    })
    return () => {
      close()
      setConnection(undefined)
    }
  }, [authorization])

  return <SocketContext value={connection}>{children}</SocketContext>
}

/** The connection of the nearest provider, or nothing while there is none. Only the provider closes it. */
export const useSocket = () => useContext(SocketContext)

/** Listens to an event of the live connection while the component is mounted. */
export const useSocketEvent = <Payload,>(
  event: SocketEvent,
  handler: (payload: Payload) => void,
) => {
  const socket = useSocket()
  useEffect(() => {
    socket?.on(event, handler)
    return () => socket?.off(event, handler)
  }, [socket, event, handler])
}
