import type { EventPipeline, PipelineSettings } from "./eventPipeline.types"

/** Undefined: in the browser analytics only writes its log. */
export const createEventPipeline = async (
  _settings: PipelineSettings,
): Promise<EventPipeline | undefined> => undefined
