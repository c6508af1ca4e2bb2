import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from "expo-crypto"

/** The digest of a text, in lower-case hexadecimal. */
export const sha256 = (text: string) => digestStringAsync(CryptoDigestAlgorithm.SHA256, text)

export const getUuid = () => randomUUID()
