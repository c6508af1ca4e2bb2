export interface VideoFrameProps {
  /** Of a page made for being embedded. */
  address: string
  /** For screen readers. */
  title: string
}
