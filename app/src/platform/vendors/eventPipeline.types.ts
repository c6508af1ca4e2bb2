/** What the pipeline knows of the phone; empty until its first start has finished. */
export interface PipelineContext {
  device?: { id?: string; type?: string }
}

export interface EventPipeline {
  track(name: string, properties?: Record<string, unknown>): Promise<void>
  screen(name: string, properties?: Record<string, unknown>): Promise<void>
  identify(userId: string, traits?: Record<string, unknown>): Promise<void>
  /** Sends what is queued. */
  flush(): Promise<void>
  /** Forgets the user. */
  reset(): Promise<void>
}

export interface AttributionSettings {
  /** Properties that are added to the report of an install. */
  getInstallProperties: () => Record<string, string | undefined>
  /** Called with a link that was followed before the app was installed. */
  onDeferredLink: (link: string) => void
}

export interface PipelineSettings extends AttributionSettings {
  writeKey: string
  onContext: (context: PipelineContext | undefined) => void
}
