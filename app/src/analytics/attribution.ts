import { AD_ATTRIBUTION_FIELDS, type AdAttribution } from "@/store/slices/analytics"

/**
 * Reads the campaign from a link; fields that the link lacks come from `held`. Throws on a text
 * that is no address.
 */
export const readAttribution = (link: string, held: AdAttribution = {}): AdAttribution => {
  const query = new URL(link).searchParams
  return Object.fromEntries(AD_ATTRIBUTION_FIELDS.map(key => [key, query.get(key) ?? held[key]]))
}

export const hasAttribution = (attribution: AdAttribution) =>
  AD_ATTRIBUTION_FIELDS.some(key => attribution[key])
