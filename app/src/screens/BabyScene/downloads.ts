import { getImageAuthorization } from "@/design/mediaAuthorization"
import { downloadToStore, findStoredFile, removeStoredFile } from "@/platform/media/storedFiles"
import { BuildEnv } from "@/platform/start/buildEnv"
import type { SkinColor } from "@/store/slices/skinColor"

import { type BabyModelFiles, type DownloadedModel, getModelForWeek } from "./modelFiles"

/** MD5 digests by file name. */
export type Manifest = Record<string, string>

const MANIFEST = "baby3dMD5.json"
const CELL = "cell1.png"
const UTERUS = "Uterus_Inside.png"
/** In bytes. A smaller file is left from a broken download. */
const SMALLEST = 70
const ATTEMPTS = 3

const getFileURL = (name: string) => BuildEnv.S3_BABY + name

export const getMD5 = async (token?: string): Promise<Manifest> => {
  const address = getFileURL(MANIFEST)
  const answer = await fetch(address, { headers: getImageAuthorization(address, token) })
  if (!answer.ok) throw new Error(`The list of models was answered with ${answer.status}`)
  return answer.json()
}

const fetchFile = async (name: string, token: string | undefined, digest: string | undefined) => {
  const stored = await findStoredFile(name)
  if (stored && stored.size > SMALLEST && stored.md5 === digest) return stored.uri
  const address = getFileURL(name)
  for (let attempt = 0; attempt < ATTEMPTS; attempt++) {
    try {
      const file = await downloadToStore(address, name, getImageAuthorization(address, token))
      if (file && file.md5 === digest) return file.uri
      await removeStoredFile(name)
    } catch (error) {
      console.warn("Error downloading file:", name, error)
    }
  }
  return undefined
}

const inProgress = new Map<string, Promise<string | undefined>>()

/**
 * Downloads a file and returns its local address, or undefined if that fails. Requests for the same
 * file at the same time share one download.
 */
export const downloadOneFile = (name: string, token: string | undefined, manifest: Manifest) => {
  const digest = Object.hasOwn(manifest, name) ? manifest[name] : undefined
  const key = `${name} ${digest}`
  const running = inProgress.get(key) ?? fetchFile(name, token, digest)
  inProgress.set(key, running)
  const forget = () => inProgress.delete(key)
  running.then(forget, forget)
  return running
}

/** Downloads the files of a week; undefined if one of them is missing. */
export const loadModels = async (
  week: number,
  token: string | undefined,
  tone: SkinColor,
  manifest: Manifest,
): Promise<DownloadedModel | undefined> => {
  const { obj, mtl, texture, skins } = getModelForWeek(week)
  const skin = skins?.[tone] ?? []
  const names = new Set([obj, mtl, ...texture, ...skin, CELL, UTERUS])
  const found = new Map<string, string>()
  await Promise.all(
    Array.from(names, async name => {
      const uri = await downloadOneFile(name, token, manifest)
      if (uri) found.set(name, uri)
    }),
  )
  if (found.size < names.size) return undefined
  const local = (name: string) => found.get(name) ?? name
  return {
    obj: local(obj),
    mtl: local(mtl),
    texture: texture.map(local),
    skins: skins && { ...skins, [tone]: skin.map(local) },
    cell: local(CELL),
    uterus: local(UTERUS),
  }
}

/** The part of a scene that failed to build. */
export type BrokenPart = "uterus" | "cell" | "all"

const getAllNames = ({ obj, mtl, texture, skins }: BabyModelFiles) => [
  ...new Set([obj, mtl, ...texture, ...Object.values(skins ?? {}).flat()]),
]

/** Removes the stored files of a part that failed to build, so that they are downloaded again. */
export const invalidateModel = async (kind: BrokenPart, week: number) => {
  const names = {
    uterus: () => [UTERUS],
    cell: () => [CELL],
    all: () => getAllNames(getModelForWeek(week)),
  }[kind]()
  await Promise.all(names.map(removeStoredFile))
}
