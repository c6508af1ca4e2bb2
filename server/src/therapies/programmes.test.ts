/*
 * Checks the programmes on disk against what they refer to: every form must be found, every film
 * or icon named in the presented result must exist as a file, and no content id may be used twice.
 */
import assert from "node:assert/strict"
import { existsSync } from "node:fs"
import { join } from "node:path"
import { test } from "node:test"
import { findForm } from "../forms/formLibrary.ts"
import { PROGRAMME_FOLDER } from "./programmeCards.ts"
import { getProgrammes, presentProgramme } from "./programmes.ts"

const ORIGIN = "https://home.example"

test("all that the programmes name is there, in both languages", () => {
  const names = new Map<number, string>()
  for (const programme of getProgrammes()) {
    const { slug, contents, forms, withConsultation } = programme
    for (const form of Object.values(forms)) assert.ok(findForm(form, ORIGIN), `no form ${form}`)
    for (const language of ["en", "fr"] as const) {
      const { landing, detail } = presentProgramme(programme, language, ORIGIN)
      const files = JSON.stringify([landing(), detail()]).matchAll(
        /programmes\/(films|icons)\/[^"]+/g,
      )
      for (const [file] of files)
        assert.ok(
          existsSync(join(PROGRAMME_FOLDER, file.replace("programmes/", ""))),
          `${slug}: no ${file}. Films are drawn by therapies/drawFilms.ts.`,
        )
    }
    // The variant with a consultation shares the contents map of its base programme, so without
    // this skip every id in it would be reported as taken by the programme itself.
    if (withConsultation && slug === withConsultation.slug) continue
    for (const [name, { id }] of contents) {
      assert.equal(names.get(id), undefined, `${slug}/${name}: ${id} is taken`)
      names.set(id, `${slug}/${name}`)
    }
  }
})
