import { Component, type PropsWithChildren, type ReactNode } from "react"

import { captureException } from "@/platform/vendors/crashReporting"

type CrashBoundaryProps = PropsWithChildren<{
  /** Takes the place of what has crashed. */
  fallback?: ReactNode
  /** Added to the report. */
  details?: Record<string, unknown>
  onCrash?: () => void
}>

/** Keeps a part that fails while it draws from taking everything around it down. */
export class CrashBoundary extends Component<CrashBoundaryProps> {
  override state = { hasCrashed: false }

  static getDerivedStateFromError = () => ({ hasCrashed: true })

  override componentDidCatch(
    error: unknown,
    { componentStack }: { componentStack?: string | null },
  ) {
    const { details, onCrash } = this.props
    captureException(error, { extra: { ...details, componentStack } })
    onCrash?.()
  }

  override render() {
    const { fallback, children } = this.props
    return this.state.hasCrashed ? fallback : children
  }
}
