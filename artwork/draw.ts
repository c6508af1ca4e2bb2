/**
 * Draws what the demo shows and plays. The results are files in the repository: the services and the
 * app only read them.
 *
 *   npx tsx artwork/draw.ts                       all of it, in some minutes
 *   npx tsx artwork/draw.ts pictures recordings   only these parts
 */
import { drawAppIcons } from "./app/appIcons.ts"
import { drawOnboardingAnimations } from "./app/onboardingAnimations.ts"
import { drawProfessionals } from "./app/professionals.ts"
import { drawWelcomePictures } from "./app/welcomePictures.ts"
import { makeBabyFiles } from "./baby/modelFiles.ts"
import { drawBreathing } from "./breathing.ts"
import { drawContentPictures } from "./content/pictures.ts"
import { makeRecordings } from "./recordings/recordings.ts"

const PARTS: Record<string, () => Promise<void>> = {
  /** Of the editorial content: server/src/demo/content/pictures */
  pictures: drawContentPictures,
  /** What the 3D scene of the baby is built from: server/src/demo/baby */
  baby: makeBabyFiles,
  /** server/src/demo/recordings */
  recordings: makeRecordings,
  /** The circle to breathe with: server/src/demo/animations */
  breathing: drawBreathing,
  /** app/assets */
  icons: drawAppIcons,
  /** app/src/resources/animations */
  onboarding: drawOnboardingAnimations,
  /** app/src/resources/images/pre-onboarding-... */
  welcome: drawWelcomePictures,
  /** app/src/resources/images/cloud_professionals.webp */
  professionals: drawProfessionals,
}

const wanted = process.argv.slice(2)
const unknown = wanted.find(name => !Object.hasOwn(PARTS, name))
if (unknown) throw new Error(`There is no part ${unknown}, only ${Object.keys(PARTS).join(", ")}.`)
for (const name of wanted.length ? wanted : Object.keys(PARTS)) {
  console.log(`Drawing ${name} ...`)
  await PARTS[name]!()
}
