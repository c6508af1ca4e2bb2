// No address holds this character, so a refused path stays known whatever is added to it.
const REFUSED = "\0"

const toSegment = (value: string | number) => {
  const text = String(value)
  return ["", ".", ".."].includes(text) ? REFUSED : encodeURIComponent(text)
}

/**
 * Writes a path with variable parts: path`/apifo/children/${id}`. A part can't leave its place in
 * the path: one that would is refused when the request is made, and nothing is sent.
 */
export const path = (texts: TemplateStringsArray, ...parts: (string | number)[]) =>
  texts.reduce((start, text, at) => start + toSegment(parts[at - 1]) + text)

export const assertPath = (url: string) => {
  if (!url.includes(REFUSED)) return
  const refusal = new Error("The address has an empty or relative part")
  throw Object.assign(refusal, { code: "ERR_BAD_REQUEST", status: 400 })
}
