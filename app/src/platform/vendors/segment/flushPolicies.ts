import {
  CountFlushPolicy,
  type SegmentClient,
  StartupFlushPolicy,
  TimerFlushPolicy,
} from "@segment/analytics-react-native"

type Client = Pick<SegmentClient, "addFlushPolicy" | "removeFlushPolicy">

// Created once, as the client never releases a policy.
const START = new StartupFlushPolicy()
const NORMAL = [new CountFlushPolicy(15), new TimerFlushPolicy(30_000)]
const LIMITED = [new CountFlushPolicy(50), new TimerFlushPolicy(50_000)]

export const INITIAL_FLUSH_POLICIES = [START, ...NORMAL]

const remove = (client: Client, policies: typeof NORMAL) => {
  client.removeFlushPolicy(...policies)
  // Removing a policy starts its timer again.
  for (const policy of policies) policy.end()
}

const switchTo = (client: Client, policies: typeof NORMAL) => {
  remove(client, [...NORMAL, ...LIMITED])
  client.addFlushPolicy(...policies)
}

export const flushNormally = (client: Client) => switchTo(client, NORMAL)

/** Sends less often, while the service asks for fewer requests. */
export const flushRarely = (client: Client) => switchTo(client, LIMITED)

export const pauseFlushing = (client: Client) => remove(client, NORMAL)
