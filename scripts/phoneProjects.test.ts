/** Checks the permissions and other declarations in the phones' projects. */
import assert from "node:assert/strict"
import { spawnSync } from "node:child_process"
import { cpSync, existsSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from "node:fs"
import { tmpdir } from "node:os"
import path from "node:path"
import { after, test } from "node:test"
import { globSync } from "tinyglobby"
import { expoEnvironment } from "./webBuild.ts"

const ROOT = path.resolve(import.meta.dirname, "..")
const APP = path.join(ROOT, "app")
/**
 * The native projects are generated in a temporary copy, so the app's own folder stays as it is.
 */
const PROJECT = mkdtempSync(path.join(tmpdir(), "phone-project-"))
after(() => rmSync(PROJECT, { recursive: true, force: true }))

const read = (file: string) => readFileSync(path.join(PROJECT, file), "utf8")

/**
 * Runs while the module loads, before the tests, which all read its result. The copy keeps the
 * app's relative paths, so the configuration finds its files.
 */
const { status, stdout, stderr } = (() => {
  for (const file of [
    "app.config.js",
    "package.json",
    "permissionTexts.json",
    "assets",
    "src/navigation/linkPaths.ts",
    ...globSync("src/screens/*/register.ts", { cwd: APP }),
  ])
    cpSync(path.join(APP, file), path.join(PROJECT, file), { recursive: true })
  // Packages may be installed beside the app or at the root; the first folder that holds Expo is
  // linked instead of copied.
  const packages = [path.join(APP, "node_modules"), path.join(ROOT, "node_modules")].find(folder =>
    existsSync(path.join(folder, "expo")),
  )
  symlinkSync(packages!, path.join(PROJECT, "node_modules"))
  // The number 42 is what the last test looks for in both projects.
  return spawnSync("npx", ["expo", "prebuild", "--no-install"], {
    cwd: PROJECT,
    env: { ...expoEnvironment(), BUILD_NUMBER: "42" },
    encoding: "utf8",
  })
})()
// Stops here with the command's output, as the tests would otherwise fail on files that don't
// exist. A command that couldn't start has the status null and fails too.
assert.equal(status, 0, stdout + stderr)

const ANDROID_PERMISSIONS = `
  CAMERA RECORD_AUDIO MODIFY_AUDIO_SETTINGS VIBRATE READ_CALENDAR WRITE_CALENDAR
  POST_NOTIFICATIONS RECEIVE_BOOT_COMPLETED FOREGROUND_SERVICE FOREGROUND_SERVICE_MEDIA_PLAYBACK
  READ_EXTERNAL_STORAGE WRITE_EXTERNAL_STORAGE USE_BIOMETRIC USE_FINGERPRINT DETECT_SCREEN_CAPTURE
  INTERNET ACCESS_NETWORK_STATE ACCESS_WIFI_STATE WAKE_LOCK`

/**
 * The permissions in a build: the app's own and those of libraries, unless the app refuses them.
 */
const getAndroidPermissions = () => {
  const manifests = globSync("node_modules/{*,@*/*}/android/src/main/AndroidManifest.xml", {
    cwd: ROOT,
  })
  const asked = manifests.map(file => readFileSync(path.join(ROOT, file), "utf8")).join("")
  const own = read("android/app/src/main/AndroidManifest.xml")
  // `end` is what has to follow the name's closing quote. An empty one also matches refused
  // permissions, so a line with `CAMERA" tools:node="remove"` is found both ways.
  const find = (text: string, end: string) =>
    [
      ...text.matchAll(new RegExp(`<uses-permission[^>]*android.permission.(\\w+)"${end}`, "g")),
    ].map(([, name]) => name)
  const refused = find(own, ' tools:node="remove"')
  // Refused names are dropped from both lists, so the app's refusal also beats a library's
  // request. The set joins names that several manifests ask for.
  return new Set([...find(own, ""), ...find(asked, "")].filter(name => !refused.includes(name)))
}

test("Android asks for what the app uses, and for nothing else", () => {
  assert.deepEqual(
    [...getAndroidPermissions()].sort(),
    ANDROID_PERMISSIONS.trim().split(/\s+/).sort(),
  )
})

test("an iPhone explains each question in every language", () => {
  const plist = read("ios/Qel/Info.plist")
  const asked = [...plist.matchAll(/<key>(NS\w+UsageDescription)<\/key>\s*<string>([^<]*)/g)]
    // Added by the development client, which removes it from builds for the stores.
    .filter(([, name]) => name !== "NSLocalNetworkUsageDescription")
  // Comparing the list with an empty one makes a failure show the texts that still hold the
  // placeholder.
  assert.deepEqual(
    asked.filter(([, , text]) => text.includes("$(PRODUCT_NAME)")),
    [],
  )
  const { translations } = JSON.parse(read("permissionTexts.json"))
  // The names have to match in both directions: a missing translation fails, and so does one for a
  // question that is no longer asked. The message names the language.
  for (const [language, { ios }] of Object.entries<{ ios: object }>(translations))
    assert.deepEqual(Object.keys(ios).sort(), asked.map(([, name]) => name).sort(), language)
})

test("a build has its number, links of its own alone, and the libraries that the push service needs", () => {
  assert.match(read("android/app/build.gradle"), /versionCode 42\b/)
  assert.match(read("ios/Qel/Info.plist"), /<key>CFBundleVersion<\/key>\s*<string>42</)
  // Each piece begins inside one filter, so the path is looked for near the website's address and
  // not in the whole manifest. Without such a filter, the empty text fails the match.
  const filters = read("android/app/src/main/AndroidManifest.xml").split("<intent-filter")
  const website = filters.find(filter => filter.includes("www.qel.example"))
  assert.match(website ?? "", /android:path="\/posts"/)
  assert.match(read("ios/Podfile.properties.json"), /"ios.useFrameworks": "dynamic"/)
})
