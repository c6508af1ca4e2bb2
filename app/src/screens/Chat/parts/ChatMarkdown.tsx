import type { MarkdownTextRendererProps } from "@qel/chat-kit"
import { memo, useEffect, useState } from "react"
import { StyleSheet, View } from "react-native"

import { ANIMATED_PREFIX } from "@/api/chat/threadMessages"
import { Markdown } from "@/design/markdown/Markdown"
import type { MarkdownNode } from "@/design/markdown/parseMarkdown"
import { useReducedMotion } from "@/platform/device/motion"

import { createReveal } from "./revealMarkdown"

const STEP_MS = 30
const NOTHING: MarkdownNode[] = []

const GrowingMarkdown = ({ content }: { content: string }) => {
  const [tree, setTree] = useState(NOTHING)

  useEffect(() => {
    let timer: ReturnType<typeof setInterval> | undefined
    let isShown = true
    setTree(NOTHING)
    void import("@/design/markdown/parseMarkdown").then(({ parseMarkdown }) => {
      if (!isShown) return
      const reveal = createReveal(parseMarkdown(content))
      timer = setInterval(() => {
        const next = reveal()
        if (next) setTree(next)
        else clearInterval(timer)
      }, STEP_MS)
    })
    return () => {
      isShown = false
      clearInterval(timer)
    }
  }, [content])

  return <Markdown content={tree} />
}

/** A markdown part of a message. */
export const ChatMarkdown = memo(({ content, style }: MarkdownTextRendererProps) => {
  const isStill = useReducedMotion()
  const isNew = content.startsWith(ANIMATED_PREFIX)
  const text = isNew ? content.slice(ANIMATED_PREFIX.length) : content
  return (
    <View style={[styles.text, style]}>
      {isNew && !isStill ? <GrowingMarkdown content={text} /> : <Markdown.Memo content={text} />}
    </View>
  )
})

const styles = StyleSheet.create({ text: { padding: 16 } })
