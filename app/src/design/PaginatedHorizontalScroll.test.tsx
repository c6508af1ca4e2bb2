/*
 * Checks the pager through its handle and the page on display, with one list that shrinks along
 * the way.
 */
import { act, render, screen } from "@testing-library/react-native"
import { createRef } from "react"
import { Text } from "react-native"
import { type PagerHandle, PaginatedHorizontalScroll } from "./PaginatedHorizontalScroll"

const shownPage = () => screen.getByText(/^page/).props.children

test("the pager opens on a page, goes to others and stays within its values", () => {
  const pager = createRef<PagerHandle>()
  const onPageChange = jest.fn()
  const pages = (count: number) => (
    <PaginatedHorizontalScroll
      ref={pager}
      values={Array.from({ length: count }, (_, index) => `page ${index}`)}
      initialIndex={3}
      width={300}
      onPageChange={onPageChange}
      renderItem={({ item }) => <Text>{item}</Text>}
    />
  )
  render(pages(6))
  expect(shownPage()).toBe("page 3")

  act(() => pager.current?.scrollToIndex(4))
  // Six pages end at index 5, so this is ignored and reports nothing.
  act(() => pager.current?.scrollToIndex(6))
  expect(shownPage()).toBe("page 4")

  // Page 4 no longer exists among two, so the pager moves to the last one, 1, and reports it.
  screen.rerender(pages(2))
  expect(shownPage()).toBe("page 1")
  expect(onPageChange.mock.calls).toEqual([[4], [1]])
})
