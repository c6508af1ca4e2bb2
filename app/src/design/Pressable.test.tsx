/*
 * Checks that a Pressable without a press handler is exposed as a picture with its label, even
 * when given the role of a checkbox.
 */
import { render, screen } from "@testing-library/react-native"
import { Pressable } from "./Pressable"
import { Text } from "./Text"

test("what can't be pressed keeps its name, and is no button", () => {
  render(
    <Pressable role="checkbox" aria-checked aria-label="Monday, appointment">
      <Text>21</Text>
    </Pressable>,
  )
  expect(screen.getByRole("img", { name: "Monday, appointment" })).toBeOnTheScreen()
  expect(screen.queryByRole("checkbox")).toBeNull()
})
