/*
 * Checks that the onboarding step doesn't hold up a user without a child: onNext is called once,
 * with no press needed.
 */
import { render } from "@testing-library/react-native"
import { Provider } from "react-redux"

import { createStore } from "@/store/store"

import { AddMealScreenOnboarding } from "./AddMealScreenOnboarding"

test("without a child the step is over at once", () => {
  const onNext = jest.fn()
  render(
    <Provider store={createStore()}>
      <AddMealScreenOnboarding onNext={onNext} />
    </Provider>,
  )
  expect(onNext).toHaveBeenCalledTimes(1)
})
