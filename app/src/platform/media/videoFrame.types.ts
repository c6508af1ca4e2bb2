export interface VideoFrameProps {
  /** The address of the site's player for embedding. */
  address: string
  /** For screen readers. */
  title: string
}
