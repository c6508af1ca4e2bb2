import type { ConfigValue } from "@/platform/vendors/remoteConfigService.types"

/** The length of the shortest locale suffix, as in "chatEnable_fr". */
const SUFFIX = 3

/** The settings whose key or value contains the text, sorted, with a line between groups. */
export const getConfigRows = (values: Record<string, ConfigValue>, search: string) => {
  const wanted = search.toLowerCase()
  const rows = Object.entries(values)
    .map(([key, value]) => ({ key, value: value.asString() }))
    .filter(({ key, value }) => [key, value].some(text => text.toLowerCase().includes(wanted)))
    .sort((one, other) => one.key.localeCompare(other.key))
  return rows.map((row, at) => ({
    ...row,
    isGroupEnd: at + 1 < rows.length && !rows[at + 1].key.includes(row.key.slice(0, -SUFFIX)),
  }))
}
