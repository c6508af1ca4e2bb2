import { io } from "socket.io-client"

/** What can be heard and said while a connection stands. */
export interface LiveConnection {
  on: <Payload>(event: string, handler: (payload: Payload) => void) => void
  off: <Payload>(event: string, handler: (payload: Payload) => void) => void
  emit: (event: string, payload: object) => void
}

interface ConnectionOptions {
  /** Scheme and host, with the path below which the service listens where it has one. */
  address: string
  authorization: string
  /** The connection while it stands, and nothing while it is broken. It comes back by itself. */
  onChange: (connection: LiveConnection | undefined) => void
}

/** Opens a live connection. Answers how to close it; nothing is told after that. */
export const openLiveConnection = ({ address, authorization, onChange }: ConnectionOptions) => {
  const { origin, pathname } = new URL(address)
  const socket = io(origin, {
    path: `${pathname.replace(/\/$/, "")}/socket.io`,
    forceNew: true,
    withCredentials: true,
    // A web socket can't carry the header; the connection begins without one.
    transportOptions: { polling: { extraHeaders: { Authorization: authorization } } },
  })
  socket.on("connect", () =>
    // Another object each time: whoever follows it registers its handlers anew.
    onChange({
      on: (event, handler) => void socket.on(event, handler),
      off: (event, handler) => void socket.off(event, handler),
      emit: (event, payload) => void socket.emit(event, payload),
    }),
  )
  socket.on("disconnect", () => onChange(undefined))
  return () => {
    socket.removeAllListeners()
    socket.disconnect()
  }
}
