/**
 * Throws unless the status is from 200 to 299, so a redirect such as 302 fails too.
 */
export const assertStored = (status: number) => {
  if (status < 200 || status > 299) throw new Error(`The storage answered ${status}`)
}
