/*
 * Draws the markdown of a message, at once or growing bit by bit. A prefix on the content decides
 * which, and is cut off before parsing. For a growing text the parser is loaded on demand, and a
 * timer then replaces the drawn tree step by step until nothing is left to reveal.
 */
import type { MarkdownTextRendererProps } from "@qel/chat-kit"
import { memo, useEffect, useState } from "react"
import { StyleSheet, View } from "react-native"

import { Markdown } from "@/design/markdown/Markdown"
import type { MarkdownNode } from "@/design/markdown/parseMarkdown"

import { createReveal } from "./revealMarkdown"

/** Marks a new text, which appears word by word. */
export const ANIMATED_PREFIX = "/animated"
/**
 * The time between two steps: ten steps take about 300 ms.
 */
const STEP_MS = 30
const NOTHING: MarkdownNode[] = []

const GrowingMarkdown = ({ content }: { content: string }) => {
  const [tree, setTree] = useState(NOTHING)

  // Begins again from nothing whenever the content changes.
  useEffect(() => {
    let timer: ReturnType<typeof setInterval> | undefined
    let isShown = true
    setTree(NOTHING)
    void import("@/design/markdown/parseMarkdown").then(({ parseMarkdown }) => {
      // The import may finish after an unmount or a change of content. Without this check it would
      // start a timer that no cleanup stops, as the cleanup has already run.
      if (!isShown) return
      const reveal = createReveal(parseMarkdown(content))
      timer = setInterval(() => {
        // No result means that all is shown; the timer stops and the last tree stays.
        const next = reveal()
        if (next) setTree(next)
        else clearInterval(timer)
      }, STEP_MS)
    })
    // Covers both moments: the flag stops a start still to come, and clearing stops a running
    // timer.
    return () => {
      isShown = false
      clearInterval(timer)
    }
  }, [content])

  return <Markdown content={tree} />
}

/** A markdown part of a message. */
export const ChatMarkdown = memo(({ content, style }: MarkdownTextRendererProps) => (
  <View style={[styles.text, style]}>
    {content.startsWith(ANIMATED_PREFIX) ? (
      <GrowingMarkdown content={content.slice(ANIMATED_PREFIX.length)} />
    ) : (
      <Markdown.Memo content={content} />
    )}
  </View>
))

const styles = StyleSheet.create({ text: { padding: 16 } })
