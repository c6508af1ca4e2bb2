import { io } from "socket.io-client"

/** An open connection, to listen and send with. */
export interface LiveConnection {
  on: <Payload>(event: string, handler: (payload: Payload) => void) => void
  off: <Payload>(event: string, handler: (payload: Payload) => void) => void
  emit: (event: string, payload: object) => void
}

interface ConnectionOptions {
  /** Scheme and host, and the path of the service if it has one. */
  address: string
  authorization: string
  /**
   * Called with the connection when it opens, and with undefined when it breaks. It reconnects by
   * itself.
   */
  onChange: (connection: LiveConnection | undefined) => void
}

/**
 * Opens a live connection. Returns a function that closes it, after which nothing more is reported.
 */
export const openLiveConnection = ({ address, authorization, onChange }: ConnectionOptions) => {
  const { origin, pathname } = new URL(address)
  const socket = io(origin, {
    path: `${pathname.replace(/\/$/, "")}/socket.io`,
    forceNew: true,
    withCredentials: true,
    transports: ["polling", "websocket"],
    // A web socket can't carry the header; the connection begins without one.
    transportOptions: { polling: { extraHeaders: { Authorization: authorization } } },
  })
  socket.on("connect", () =>
    // A new object for each connection, so that listeners are registered again.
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
