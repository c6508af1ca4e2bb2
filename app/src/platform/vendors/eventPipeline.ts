/*
 * Loads the Segment code only when a pipeline is created, then starts it.
 */
import type { EventPipeline, PipelineSettings } from "./eventPipeline.types"

export const createEventPipeline = async (
  settings: PipelineSettings,
): Promise<EventPipeline | undefined> => {
  const { startSegment } = await import("./segment/startSegment")
  return startSegment(settings)
}
