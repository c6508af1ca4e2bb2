import { useEffect, useRef, useState } from "react"

import { captureMessage } from "@/platform/vendors/crashReporting"
import { useAppSelector } from "@/store/hooks"
import type { SkinColor } from "@/store/slices/skinColor"
import { useSelectAuthToken } from "@/store/slices/user"

import { type BrokenPart, getMD5, invalidateModel, loadModels, type Manifest } from "./downloads"
import { type DownloadedModel, hasModelForWeek } from "./modelFiles"

const MANIFEST_AGE = 3_600_000
/** How many failures are retried without telling the user. */
const SILENT_ERRORS = 1

/** The parameters of a load. */
interface Wish {
  week: number
  tone: SkinColor
  errors: number
}
interface Load extends Wish {
  model?: DownloadedModel
}

/** The list of files, read again after an hour. */
const useManifest = () => {
  const kept = useRef<{ manifest: Manifest; time: number }>(undefined)
  return async (token?: string) => {
    if (!kept.current || Date.now() - kept.current.time > MANIFEST_AGE)
      kept.current = { manifest: await getMD5(token), time: Date.now() }
    return kept.current.manifest
  }
}

/** The local files of a week's scene. Those of the neighbouring weeks are loaded ahead. */
export const useModelForWeek = (week: number) => {
  const token = useSelectAuthToken()
  const tone = useAppSelector(state => state.skinColor.skinColor)
  const readManifest = useManifest()
  const [load, setLoad] = useState<Load>()
  const [failures, setFailures] = useState({ week, count: 0 })
  // Another week begins anew, also one that has failed before.
  if (failures.week !== week) setFailures({ week, count: 0 })
  const errors = failures.week === week ? failures.count : 0

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new token alone loads nothing
  useEffect(() => {
    let isCurrent = true
    const run = async () => {
      const finish = (model?: DownloadedModel) => {
        if (isCurrent) setLoad({ week, tone, errors, model })
      }
      try {
        const manifest = await readManifest(token)
        finish(await loadModels(week, token, tone, manifest))
        for (const neighbour of [week + 1, week - 1])
          if (isCurrent && hasModelForWeek(neighbour))
            await loadModels(neighbour, token, tone, manifest)
      } catch (error) {
        console.warn("Error loading models:", error)
        finish()
      }
    }
    void run()
    return () => {
      isCurrent = false
    }
  }, [week, tone, errors])

  const reported = useRef<Load>(undefined)
  /** Counts a failure once for each load. */
  const onLoadError = async (kind: BrokenPart, brokenWeek: number) => {
    if (reported.current === load) return
    reported.current = load
    if (errors <= SILENT_ERRORS) await invalidateModel(kind, brokenWeek)
    if (errors === SILENT_ERRORS)
      captureMessage("Too much error while loading 3D model", {
        extra: { week: brokenWeek, skinColor: tone },
      })
    setFailures(latest => (latest.week === brokenWeek ? { ...latest, count: errors + 1 } : latest))
  }

  const isDone = load?.week === week && load.tone === tone && load.errors === errors
  return {
    isLoading: !(isDone && load.model),
    data: (isDone && load.model) || null,
    isError: (isDone && !load.model) || errors > SILENT_ERRORS,
    onLoadError,
  }
}
