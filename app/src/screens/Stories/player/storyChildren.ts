import {
  Children,
  cloneElement,
  isValidElement,
  type PropsWithChildren,
  type ReactNode,
} from "react"

/** Props that the player adds to a story. */
export interface StoryProps extends PropsWithChildren {
  _storyIndex?: number
}

/** Each child of a story is an item; empty ones don't count. */
export const getItems = (children: ReactNode) => Children.toArray(children)

/** How long an item plays. One with a long text sets its own time as `playMs`. */
export const getItemTime = (item: ReactNode, storyDurationMs: number) =>
  (isValidElement<{ playMs?: number }>(item) && item.props.playMs) || storyDurationMs

export const getStoriesFromChildren = (children: ReactNode) =>
  Children.toArray(children)
    .filter(child => isValidElement<StoryProps>(child))
    .map((story, _storyIndex) => ({
      element: cloneElement(story, { _storyIndex }),
      itemsCount: getItems(story.props.children).length,
    }))
