/*
 * Checks statuses at and beyond both edges of the accepted range, and that the error names the
 * status.
 */
import { assertStored } from "./transferStatus"

test.each([200, 201, 204, 299])("%d means stored", status => {
  expect(() => assertStored(status)).not.toThrow()
})

test.each([0, 199, 302, 403, 500])("%d is a failed transfer", status => {
  expect(() => assertStored(status)).toThrow(String(status))
})
