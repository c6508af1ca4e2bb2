import type { EventPipeline, PipelineSettings } from "./eventPipeline.types"

/** The browser has no pipeline: analytics writes its log instead. */
export const createEventPipeline = async (
  _settings: PipelineSettings,
): Promise<EventPipeline | undefined> => undefined
