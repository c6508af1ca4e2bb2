/*
 * Opens the story player in a modal and fills it with coloured slides that hold one word. The
 * nested STORIES table becomes nested elements: an outer pair is a story with its accent, and an
 * inner string is a slide.
 */
import { useState } from "react"

import { Button } from "@/design/Button"
import { Modal } from "@/design/overlays/Modal"
import { Text } from "@/design/Text"
import type { AccentName } from "@/design/tokens"

import { Story } from "../../Stories/player/Story"

/**
 * The accent is also the story's key, so an accent may occur once. The lengths 3, 1 and 2 include
 * a story with a single slide.
 */
const STORIES: [AccentName, string[]][] = [
  ["sea", ["One", "Two", "Three"]],
  ["mandarin", ["Four"]],
  ["lilac", ["Five", "Six"]],
]

/** The player with plain slides. */
export const Stories = () => {
  const [isVisible, setIsVisible] = useState(false)
  // Shared by the modal's onClose, a swipe down and the end of the last story, so all three leave
  // through the same state.
  const close = () => setIsVisible(false)
  return (
    <>
      <Button label="Play" onPress={() => setIsVisible(true)} />
      <Modal isVisible={isVisible} withBackdrop animationType="fade" onClose={close}>
        <Story.Root storyDurationMs={7000} onSwipeDown={close} onEndReached={close}>
          {STORIES.map(([accent, slides]) => (
            <Story.Memo key={accent}>
              {slides.map(slide => (
                <Story.Item
                  key={slide}
                  accentScope={accent}
                  color="accentPrimaryHeavyContrast"
                  align="center"
                  justify="center"
                >
                  <Text font="displayBody" color="primaryInverse">
                    {slide}
                  </Text>
                </Story.Item>
              ))}
            </Story.Memo>
          ))}
        </Story.Root>
      </Modal>
    </>
  )
}
