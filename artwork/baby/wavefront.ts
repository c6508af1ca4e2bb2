/*
 * Writes meshes as Wavefront text. For each part come its points, tints and normals, then its
 * faces, whose numbers run on through all parts.
 */
import type { Part } from "./parts.ts"

const rows = (name: string, values: number[], size: 2 | 3, digits = 3) => {
  const unit = 10 ** digits
  const short = (value: number) => Math.round(value * unit) / unit
  let text = ""
  for (let n = 0; n < values.length; n += size) {
    text += `${name} ${short(values[n])} ${short(values[n + 1])}`
    text += size === 3 ? ` ${short(values[n + 2])}\n` : "\n"
  }
  return text
}

/** Point, colour and direction of a corner have the same number. */
const writeFaces = (faces: number[], points: number, before: number) => {
  // Built once for each point, since several faces share a corner.
  const corners = Array.from({ length: points }, (_, n) => {
    const number = n + before
    return ` ${number}/${number}/${number}`
  })
  let text = ""
  for (let n = 0; n < faces.length; n += 4)
    text += `f${corners[faces[n]]}${corners[faces[n + 1]]}${corners[faces[n + 2]]}${corners[faces[n + 3]]}\n`
  return text
}

/** The parts as a Wavefront mesh; those of one name make one object. */
export const writeObj = (parts: Part[], library: string) => {
  let text = `mtllib ${library}\n`
  // Wavefront counts from 1 and through the whole text: after a part with 10 points, the next
  // begins at 11.
  let before = 1
  let last: Part | undefined
  for (const part of parts) {
    const { points, normals, faces } = part.surface
    // Compares only with the part just before, so parts of one name have to follow each other to
    // become one object.
    const isNew = part.name !== last?.name
    if (isNew) text += `o ${part.name}\n`
    text += rows("v", points, 3) + rows("vt", part.tints, 2) + rows("vn", normals, 3, 2)
    if (isNew || part.material !== last?.material) text += `usemtl ${part.material}\n`
    text += writeFaces(faces, points.length / 3, before)
    before += points.length / 3
    last = part
  }
  return text
}
