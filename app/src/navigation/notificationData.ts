type NotificationKey =
  | "type"
  | "subtype"
  | "category"
  | "deepLink"
  | "image"
  | "discussionId"
  | "subjectId"
  | "kidId"
  | "patientId"
  | "createdAt"
  | "threadId"
  | "slug"
  | "masterclassId"
  | "folderId"
  | "recipeId"
  | "featuredContentId"
  | "strapiId"
  | "itemId"
  | "currentDate"
  | "birthDay"
  | "expectedEnd"
  | "ageInMonths"
  | "cycleNumber"
  | "cyclePosition"
  | "childId"
  | "initialDay"

/** The data of a notification. All values are texts, as the push service sends no others. */
export type NotificationData = Partial<Record<NotificationKey, string>>

/** What the messaging platform adds to its notifications. */
interface Campaign {
  link?: string
  push: { link?: string; image?: string }
}

export const readTexts = (data: Record<string, unknown> = {}): NotificationData =>
  Object.fromEntries(
    Object.entries(data).flatMap(([key, value]) =>
      typeof value === "string" || typeof value === "number" ? [[key, String(value)]] : [],
    ),
  )

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === "object" && value !== null

/** The platform's part arrives as a record, or as JSON. */
const readBlock = (value: unknown) => {
  if (typeof value !== "string") return value
  try {
    return JSON.parse(value)
  } catch {
    return undefined
  }
}

const getText = (record: unknown, key: string) => {
  const value = isRecord(record) ? record[key] : undefined
  return typeof value === "string" ? value : undefined
}

export const getCampaign = (data: Record<string, unknown> = {}): Campaign => {
  const block: unknown = readBlock(data.CIO)
  const push = isRecord(block) ? block.push : undefined
  return {
    link: getText(block, "link"),
    push: { link: getText(push, "link"), image: getText(push, "image") },
  }
}
