/*
 * Catches an error thrown while its children render: the state first switches to drawing nothing,
 * then the error is reported with its component stack and `onCrash` lets the parent react.
 */
import { Component, type ErrorInfo, type PropsWithChildren } from "react"

import { captureException } from "@/platform/vendors/crashReporting"

type CameraErrorBoundaryProps = PropsWithChildren<{ onCrash: () => void }>

/** A camera that can't be drawn closes instead of taking the screen down. */
export class CameraErrorBoundary extends Component<CameraErrorBoundaryProps> {
  override state = { hasCrashed: false }

  static getDerivedStateFromError = () => ({ hasCrashed: true })

  override componentDidCatch(error: Error, { componentStack }: ErrorInfo) {
    captureException(error, { componentStack })
    this.props.onCrash()
  }

  override render() {
    return this.state.hasCrashed ? null : this.props.children
  }
}
