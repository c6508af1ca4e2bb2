/**
 * Makes the data of the country list for phone numbers: one picture with all flags, and the
 * countries' names, which phones don't know. Run it when a country is added.
 */
import { execFileSync } from "node:child_process"
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs"
import { tmpdir } from "node:os"
import { join } from "node:path"
import { getCountries } from "libphonenumber-js/min"
import { chromium } from "playwright-core"
import { findChromium } from "./chromium.ts"

const OUTPUT = join(import.meta.dirname, "../app/src/screens/SignIn/phone")
const LANGUAGES = ["en", "fr", "es"]
const COLUMNS = 16
/** Two pixels for each point. */
const FLAG = { width: 64, height: 48 }
/** Islands that the flag set files under their territory. */
const FILES: Record<string, string> = { AC: "sh-ac", TA: "sh-ta" }

/**
 * The position in this sorted list decides a flag's cell in the picture, and the names are written
 * in the same order. A new country therefore shifts the flags after it.
 */
const codes = getCountries().sort()

const namesIn = (language: string) => {
  const names = new Intl.DisplayNames(language, { type: "region" })
  return Object.fromEntries(codes.map(code => [code, names.of(code)]))
}

const readFlags = () => {
  const folder = mkdtempSync(join(tmpdir(), "flags-"))
  const run = (command: string, ...options: string[]) =>
    execFileSync(command, options, { cwd: folder, encoding: "utf8" }).trim()
  // The inner call runs first: npm pack fetches the archive and prints its file name, which tar
  // then unpacks in the same folder.
  run("tar", "xzf", run("npm", "pack", "--silent", "flag-icons@7.6.0"))
  const flags = codes.map(code =>
    readFileSync(
      join(folder, `package/flags/4x3/${FILES[code] ?? code.toLowerCase()}.svg`),
      "base64",
    ),
  )
  rmSync(folder, { recursive: true })
  return flags
}

const drawFlags = async () => {
  const browser = await chromium.launch({ executablePath: findChromium() })
  const page = await browser.newPage()
  // The function runs inside the browser page, where this file's constants don't exist, so they
  // are passed in as data. The picture comes back as text because a canvas can't cross over.
  const picture = await page.evaluate(
    async ({ flags, columns, flag: { width, height } }) => {
      const canvas = document.createElement("canvas")
      canvas.width = columns * width
      canvas.height = Math.ceil(flags.length / columns) * height
      const context = canvas.getContext("2d")
      for (const [at, flag] of flags.entries()) {
        const image = new Image(width, height)
        image.src = `data:image/svg+xml;base64,${flag}`
        // Drawing an image before it is decoded would leave its cell empty.
        await image.decode()
        // Flag 17, counted from 0, lands in column 1 of row 1: 64 pixels from the left and 48 from
        // the top.
        const left = (at % columns) * width
        context?.drawImage(image, left, Math.floor(at / columns) * height, width, height)
      }
      return canvas.toDataURL("image/webp", 0.8)
    },
    { flags: readFlags(), columns: COLUMNS, flag: FLAG },
  )
  await browser.close()
  // The picture's bytes follow the comma of the data URL.
  return Buffer.from(picture.split(",")[1] ?? "", "base64")
}

const names = Object.fromEntries(LANGUAGES.map(language => [language, namesIn(language)]))
writeFileSync(join(OUTPUT, "countryNames.json"), `${JSON.stringify(names, null, 2)}\n`)
writeFileSync(join(OUTPUT, "flags.webp"), await drawFlags())
