/*
 * Checks which child a screen shows when it opens, when the list of children changes and when it
 * is asked for again. The hook runs against a real store, so a change of the family reaches it as
 * in the app.
 */
import { act, renderHook } from "@testing-library/react-native"
import type { PropsWithChildren } from "react"
import { Provider } from "react-redux"

import type { Kid } from "@/domain/user"
import { userCreators } from "@/store/slices/user"
import { createStore } from "@/store/store"

import { useScreenChild } from "./useScreenChild"

const child = (id: number, firstName: string): Kid => ({
  id,
  firstName,
  sex: "f",
  birthDay: "2026-01-01",
})
const LEA = child(1, "Léa")
const ZOE = child(2, "Zoé")

const open = (kids: Kid[], childId?: number) => {
  const store = createStore()
  const setKids = (list: Kid[]) =>
    void store.dispatch(userCreators.userSuccess({ id: 1, kids: list }))
  setKids(kids)
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>
  // The props object doubles as the route's params. Each `navigate` passes a new object, which is
  // what makes the hook look up the named child again; a change in the store leaves the object as
  // it was.
  const { result, rerender } = renderHook(
    (params: { childId?: number }) => useScreenChild(params.childId, params),
    { wrapper, initialProps: { childId } },
  )
  return { result, navigate: rerender, setKids: (list: Kid[]) => act(() => setKids(list)) }
}

test.each([
  ["the named child", [LEA, ZOE], 2, ZOE],
  ["the first one for an unknown child", [LEA, ZOE], 99, LEA],
  ["the first one without a name", [LEA, ZOE], undefined, LEA],
  ["none without children", [], 1, undefined],
])("a screen is about %s", (_, kids, childId, expected) => {
  expect(open(kids, childId).result.current.child).toEqual(expected)
})

test("it stays with its child, whatever happens to the family", () => {
  // No child has the id 99, so Léa is chosen for being first. She is then found by her id,
  // although she has moved to second place and has a new name.
  const { result, setKids } = open([LEA, ZOE], 99)
  setKids([ZOE, { ...LEA, firstName: "Léa-Rose" }])
  expect(result.current.child?.firstName).toBe("Léa-Rose")
  // Once she is gone from the list, the hook falls back on the child it has stored instead of
  // turning to Zoé.
  setKids([ZOE])
  expect(result.current.child?.id).toBe(LEA.id)
})

test("asked for again while it is open, it turns to the named child", () => {
  const { result, navigate } = open([LEA, ZOE], 1)
  act(() => result.current.selectChild(ZOE))
  expect(result.current.child).toEqual(ZOE)
  // The id is the same as at the start. Only the new params object brings Léa back after the
  // user's own choice.
  navigate({ childId: 1 })
  expect(result.current.child).toEqual(LEA)
  // New params without an id name nobody, so the choice stays.
  navigate({})
  expect(result.current.child).toEqual(LEA)
})
