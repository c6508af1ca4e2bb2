/*
 * Checks the growth factor: a 200x200 box and a 100x50 picture give 4 / 2 = 2, while equal shapes
 * or an empty side give 1.
 */
import { vectorCoverFactor } from "./imageView"

test.each([
  [{ width: 200, height: 200 }, { width: 100, height: 50 }, 2],
  [{ width: 200, height: 100 }, { width: 100, height: 50 }, 1],
  [{ width: 0, height: 100 }, { width: 100, height: 50 }, 1],
])("a vector picture covers its box", (box, picture, factor) => {
  expect(vectorCoverFactor(box, picture)).toBe(factor)
})
