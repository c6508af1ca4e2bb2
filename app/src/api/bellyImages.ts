/*
 * Reads, records and deletes belly pictures, and carries each successful write over into what is
 * already cached. The recording request holds only a url and a month, so the picture itself has to
 * be stored beforehand, at the place that s3Uploader answers. After a write, one change
 * description goes through the same list function for two caches: the query's own and the tools
 * list.
 */
import type { QueryClient } from "@tanstack/react-query"

import { useAuthenticatedQuery, useMutationCall } from "./http/authenticatedQuery"
import type { ApiResponse } from "./http/http"
import { httpDelete, httpGet, httpPost } from "./http/mainClient"
import { path } from "./http/paths"
import { shouldRetry } from "./http/queryClient"
import type { WriteOptions } from "./records/createRecords"
import { updateCached } from "./records/measureLists"
import { updateToolsList } from "./records/toolsCache"

export interface BellyImage {
  id: number
  url: string
  /** The month of the pregnancy: 1 to 9. */
  month: number
  createdAt: string
}

export const BELLY_IMAGES_QUERY_KEYS = {
  ROOT: ["bellyImages"],
  GET_ALL: () => [...BELLY_IMAGES_QUERY_KEYS.ROOT, "getAll"],
}

const URL = "/apifo/belly"

export const bellyImages = {
  getAll: () => httpGet<BellyImage[]>({ url: URL }),
  /** Where a new picture is sent to, and where it can be read afterwards. */
  s3Uploader: (data: { filename: string; ContentType: string }) =>
    httpPost<{ url: string; readUrl: string }>({ url: `${URL}/s3-uploader`, params: { data } }),
  upload: (data: Pick<BellyImage, "url" | "month">) =>
    httpPost<BellyImage>({ url: URL, params: { data } }),
  delete: (id: number) => httpDelete({ url: URL + path`/${id}` }),
}

interface PictureChange {
  /**
   * A deletion sets the first field and an upload the second. A field left undefined equals no
   * picture's id, so it removes nothing.
   */
  deletedBellyImageId?: number
  newBellyImage?: BellyImage
}

/** A month shows its first picture, so that a new one stands at the end. */
const updatePictures =
  ({ deletedBellyImageId, newBellyImage }: PictureChange) =>
  (pictures: readonly BellyImage[]) => [
    ...pictures.filter(({ id }) => id !== deletedBellyImageId && id !== newBellyImage?.id),
    ...(newBellyImage ? [newBellyImage] : []),
  ]

/**
 * The query caches the whole answer and takes out the data only in its select, so the change is
 * made inside the answer. With pictures 1, 2, 3, deleting 2 leaves 1, 3, while a new version of 2
 * gives 1, 3, 2.
 */
export const updateBellyImagesCache =
  (change: PictureChange) =>
  (answer: ApiResponse<BellyImage[]>): ApiResponse<BellyImage[]> => ({
    ...answer,
    data: updatePictures(change)(answer.data),
  })

const updateLists = async (client: QueryClient, change: PictureChange) => {
  await updateCached(client, BELLY_IMAGES_QUERY_KEYS.GET_ALL(), updateBellyImagesCache(change))
  // This list is handed bare pictures, not an answer, hence the inner function.
  await updateToolsList(client, { field: "bellyImages" }, updatePictures(change))
}

export const useBellyImages = () =>
  useAuthenticatedQuery({
    queryKey: BELLY_IMAGES_QUERY_KEYS.GET_ALL(),
    queryFn: bellyImages.getAll,
    select: ({ data }) => data,
  })

export const useUploadBellyImage = (options?: WriteOptions) =>
  useMutationCall({
    ...options,
    mutationKey: [...BELLY_IMAGES_QUERY_KEYS.ROOT, "upload"],
    // Retried here: a user who has to choose the photo again would upload it twice.
    retry: shouldRetry,
    mutationFn: bellyImages.upload,
    onSuccess: ({ data: newBellyImage }, _, __, { client }) =>
      updateLists(client, { newBellyImage }),
  })

export const useDeleteBellyImage = (options?: WriteOptions) =>
  useMutationCall({
    ...options,
    mutationKey: [...BELLY_IMAGES_QUERY_KEYS.ROOT, "delete"],
    mutationFn: bellyImages.delete,
    // The id comes from the mutation's argument, as the answer to a deletion isn't used.
    onSuccess: (_, deletedBellyImageId, __, { client }) =>
      updateLists(client, { deletedBellyImageId }),
  })
