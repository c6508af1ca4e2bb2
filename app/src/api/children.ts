import type { MutationMeta } from "@tanstack/react-query"

import type { Kid } from "@/domain/user"

import { useMutationCall } from "./http/authenticatedQuery"
import { httpDelete, httpPost, httpPut } from "./http/mainClient"
import { path } from "./http/paths"

export interface KidPayload extends Pick<Kid, "firstName" | "sex" | "birthDay"> {
  /** The birth ends the current pregnancy: only when the user has just said so. */
  fromExistingPregnancy: boolean
  /** A photo that was uploaded while the form was open. */
  mediaId?: string
}

/** Fields that are left out keep their value. */
type KidChanges = KidPayload | Pick<KidPayload, "mediaId">

const childAdd = (data: KidPayload) => httpPost<Kid>({ url: "/apifo/children", params: { data } })

const childUpdate = (id: number, data: KidChanges) =>
  httpPut<Kid>({ url: path`/apifo/children/${id}`, params: { data } })

const childDelete = (id: number) => httpDelete({ url: path`/apifo/children/${id}` })

/** Where a new photo of a child is sent to. */
export const requestAvatarSignedUrl = (data: { filename: string; ContentType: string }) =>
  httpPost<{ url: string; readUrl: string; mediaId: string }>({
    url: "/apifo/children/s3-uploader",
    params: { data },
  })

export const useChildAdd = () =>
  useMutationCall({ mutationKey: ["kids", "create"], mutationFn: childAdd })

export const useChildUpdate = (id = 0, meta?: MutationMeta) =>
  useMutationCall({
    mutationKey: ["kids", "update"],
    mutationFn: (changes: KidChanges) => childUpdate(id, changes),
    meta,
  })

export const useChildDelete = () =>
  useMutationCall({ mutationKey: ["kids", "delete"], mutationFn: childDelete })
