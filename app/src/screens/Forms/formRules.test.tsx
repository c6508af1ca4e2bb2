import type { FormInfo, FormQuestion, FormTemplate } from "@qel/questionnaire/engine"
import { act, fireEvent, render, screen } from "@testing-library/react-native"

import type { SliderProps } from "@/design/inputs/Slider"

import { EmojiScaleQuestion, getEmoji } from "./EmojiScaleQuestion"
import { getAnswerText } from "./formAnswers"
import { getFirstPicture } from "./useFormPictures"

let slide: SliderProps["onValueChange"]
jest.mock("@/design/inputs/Slider", () => ({
  Slider: ({ onValueChange }: SliderProps) => {
    slide = onValueChange
    return null
  },
}))

// The faces follow the position on the scale, not the number: 3 is NeutralAlt from 1 to 5, but
// Neutral from 0 to 10.
test.each([
  [{ min: 1, max: 5 }, "1 Bad, 2 Neutral, 3 NeutralAlt, 4 Good, 5 Great"],
  [{ min: 0, max: 10 }, "1 Bad, 3 Neutral, 6 NeutralAlt, 8 Good, 9 Great"],
])("the face on a scale %j", (scale, faces) => {
  for (const [value, face] of faces.split(", ").map(each => each.split(" ")))
    expect(getEmoji(Number(value), scale)).toBe(`custom:RateEmoji${face}`)
})

test("a touch beyond the end of a fine scale answers its end", () => {
  const answer = jest.fn()
  const options = { min: 0, max: 1, step: 0.01 }
  render(<EmojiScaleQuestion label="Go" options={options} onAnswerPress={answer} />)
  // The slider reports 1.03 on a scale that ends at 1. The answer must be the text "1", neither
  // the raw value nor a padded "1.00".
  act(() => slide?.(1.03))
  fireEvent.press(screen.getByText("Go"))
  expect(answer).toHaveBeenCalledWith("1")
})

/**
 * The changes come last and replace the defaults. Order 2 in the step "first" is what the picture
 * cases below rely on.
 */
const question = (changes: Partial<FormQuestion>): FormQuestion => ({
  ...{ id: 1, stepId: "first", order: 2, type: "image", title: "" },
  ...changes,
})
const PICTURE = { image: "asked", primaryKey: "yes", primaryDescription: "Yes, please" }

// The picture has no second description, so "no" is told as itself. A radio key without an option
// gives an empty text.
test.each([
  [question({ options: PICTURE }), "yes", "Yes, please"],
  [question({ options: PICTURE }), "no", "no"],
  [question({ type: "radio", options: [{ key: "a", value: "Apple" }] }), "b", ""],
  [question({ type: "text" }), "As it is", "As it is"],
])("%j: %s is told as %j", (asked, value, text) => {
  expect(getAnswerText(asked, value)).toBe(text)
})

// The question with the picture has order 2. A template in the same step wins with order 1 and
// loses with order 3; one in a later step loses even with order 1.
test.each([
  ["told", [{ stepId: "first", order: 1, image: "told" }]],
  ["asked", [{ stepId: "first", order: 3, image: "told" }]],
  ["asked", [{ stepId: "later", order: 1, image: "told" }]],
])("the first picture is the one that is %s", (expected, templates) => {
  const form = { firstStep: { id: "first" } } as FormInfo
  // The question without a picture stands first in the array, so the search has to pass over it.
  const questions = [question({ order: 4 }), question({ options: PICTURE })]
  expect(getFirstPicture({ form, questions, templates: templates as FormTemplate[] })).toBe(
    expected,
  )
})
