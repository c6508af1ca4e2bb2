import { Component, type PropsWithChildren, type ReactNode } from "react"

import { captureException } from "@/platform/vendors/crashReporting"

type CrashBoundaryProps = PropsWithChildren<{
  /** Shown instead of crashed content. */
  fallback?: ReactNode
  /** Added to the report. */
  details?: Record<string, unknown>
  onCrash?: () => void
}>

/** Keeps a failure while rendering from crashing everything around it. */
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
