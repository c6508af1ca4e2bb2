/*
 * Registers the route that records which contents of a programme are done. A request passes from
 * the caller's account through the parsed body and the programme to the followed items, and each
 * step can end it with a refusal. Marks are written only at the end.
 */
import type { FastifyInstance } from "fastify"
import { z } from "zod"
import type { Services } from "../app.ts"
import { refuse } from "../refusal.ts"
import { listFollowed, markDone } from "./followed.ts"
import { getProgrammes, type Kind } from "./programmes.ts"

/**
 * Accepts ids sent as text as well: "12" becomes 12, while "1.5" fails.
 */
const id = z.coerce.number().int()

const BLOCKS = [
  ["therapy_tracker_videos", "video"],
  ["therapy_tracker_audio", "audio"],
  ["therapy_tracker_posts", "post"],
  ["therapy_tracker_guides", "guide"],
] as const satisfies [string, Kind][]

const block = z.object({
  blockType: z.enum(BLOCKS.map(([blockType]) => blockType) as [string, ...string[]]),
  video: id.optional(),
  audio: id.optional(),
  post: id.optional(),
  guide: id.optional(),
})
const body = z.object({ therapyId: id, content: z.array(block).min(1) })

/** What of a programme has been done. */
export const doneMarkRoutes = (app: FastifyInstance, services: Services) => {
  app.post("/therapy-content-tracker/upsert", async request => {
    const account = await services.caller(request)
    const { therapyId, content } = body.parse(request.body)
    const programme =
      getProgrammes().find(each => each.id === therapyId) ??
      refuse(404, `There is no programme ${therapyId}.`)
    // Parents who have become a family since may each have begun it.
    const items = listFollowed(services, account).filter(
      ({ therapySlug }) => therapySlug === programme.slug,
    )
    if (!items.length) refuse(403, "This programme isn't followed.")
    const known = new Set([...programme.contents.values()].map(each => `${each.kind}/${each.id}`))
    // Every block is checked before the first mark is stored, so one unknown block leaves all
    // items unchanged. A video block without its `video` id becomes "video/undefined", which no
    // programme knows, and is refused as well.
    const marks = content.map(sent => {
      const kind = BLOCKS.find(([blockType]) => blockType === sent.blockType)?.[1]
      const mark = `${kind}/${kind && sent[kind]}`
      return known.has(mark) ? mark : refuse(400, `The programme has no ${mark}.`)
    })
    for (const item of items) markDone(services, item, marks)
    return { therapyId, content }
  })
}
