/*
 * Uploads a local file in two steps: a feature's request yields a signed address, then the file is
 * transferred to it. Both the request and the whole upload are mutations, and an error in either
 * step is logged and thrown again so that the outer one fails too. Progress runs from 0 over 5 to
 * 95 during the work, and the outer mutation's callbacks add the final 100 or -1.
 */
import {
  logUploadError,
  logUploadErrorInitializing,
  logUploadSuccess,
} from "@/analytics/accountEvents"
import { TOLD_BY_SCREEN, useMutationCall } from "@/api/http/authenticatedQuery"
import { readField } from "@/api/http/errors"
import type { ApiResponse } from "@/api/http/http"
import { readLocalFile, transferFile } from "@/platform/media/fileUpload"

export type UploadVariables = {
  uri: string
  /** 0 to 100 while the upload goes well, -1 once it has failed. */
  onUploadProgress: (progress: number) => void
}

type SignedUrlBody = { filename: string; ContentType: string }

/** Asks a feature's own part of the server for an address that accepts the file. */
export type SignedUrlRequest<Extra, Answer> = (
  body: SignedUrlBody & Extra,
) => Promise<ApiResponse<Answer>>

/**
 * The ending is what follows the last slash: "image/jpeg" gives "jpeg", and a type without a slash
 * is used whole.
 */
const randomName = (type: string) =>
  `${Math.random().toString(36)}.${type.slice(type.lastIndexOf("/") + 1)}`

const messageOf = (error: unknown) => String(readField(error, "message") ?? "")

const assertAccepted = ({ status }: ApiResponse) => {
  if (status < 200 || status > 299) throw new Error("Initialisation du téléchargement impossible")
}

export const useFileUpload = <Answer extends { url: string }, Extra extends object = object>({
  signedUrlRequest,
  signedUrlData,
}: {
  signedUrlRequest: SignedUrlRequest<Extra, Answer>
  signedUrlData: Extra
}) => {
  const { mutateAsync: requestSignedUrl } = useMutationCall({
    mutationKey: ["signedUrlRequest"],
    mutationFn: signedUrlRequest,
    meta: TOLD_BY_SCREEN,
  })

  const upload = async ({ uri, onUploadProgress }: UploadVariables) => {
    // The default name is built from type, so type must be destructured before it. A read error
    // leaves here, before anything is logged.
    const { size: fileSizeBytes, type, name = randomName(type) } = await readLocalFile(uri)
    onUploadProgress(0)
    try {
      // signedUrlData is spread last, so a filename or ContentType in it would replace the file's
      // own.
      const answer = await requestSignedUrl({ filename: name, ContentType: type, ...signedUrlData })
      onUploadProgress(5)
      assertAccepted(answer)
      await transferFile({
        uri,
        type,
        address: answer.data.url,
        // The transfer fills 5 to 95; half of the bytes gives 50.
        onProgress: (sent, expected) => onUploadProgress(5 + Math.round((sent / expected) * 90)),
      }).catch(error => {
        logUploadError({ fileSizeBytes, message: messageOf(error) })
        // Without this rethrow a failed transfer would go on to be logged as a success.
        throw error
      })
      logUploadSuccess({ fileSizeBytes })
      return answer
    } catch (error) {
      logUploadErrorInitializing({ fileSizeBytes, message: messageOf(error) })
      throw error
    }
  }

  return useMutationCall({
    mutationKey: ["uploadFile"],
    mutationFn: upload,
    meta: TOLD_BY_SCREEN,
    onSuccess: (_, { onUploadProgress }) => onUploadProgress(100),
    onError: (_, { onUploadProgress }) => onUploadProgress(-1),
  })
}
