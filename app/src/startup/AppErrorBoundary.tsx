import { Component, type ErrorInfo, type PropsWithChildren } from "react"

import { captureException } from "@/platform/vendors/crashReporting"

import { FallbackErrorBoundary } from "./FallbackErrorBoundary"

/** Puts the crash screen in place of everything below when a screen fails while it draws. */
export class AppErrorBoundary extends Component<PropsWithChildren, { hasFailed: boolean }> {
  state = { hasFailed: false }

  static getDerivedStateFromError = () => ({ hasFailed: true })

  componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    captureException(error, { extra: { componentStack } })
  }

  render() {
    return this.state.hasFailed ? <FallbackErrorBoundary /> : this.props.children
  }
}
