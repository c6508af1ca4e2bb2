/*
 * Turns the text of a link into a path, a lookup and parameters, or into null. The host is checked
 * first, then a link parameter is followed to the address inside it, and only the innermost path
 * is compared with the fixed paths and the tools' link names. Errors from malformed addresses end
 * in parseDeepLink.
 */
import { PAGE_ORIGIN } from "@/platform/page/pageOrigin"
import { BuildEnv } from "@/platform/start/buildEnv"

import { DYNAMIC_LINKS, type LinkPath } from "./linkPaths"
import { findToolByLink } from "./toolRegistry"

export { DYNAMIC_LINKS, type LinkPath }

export interface ParsedDeepLink {
  pathname: string
  /** The id or slug of the item that the link points to. */
  lookup?: string
  urlString: string
  searchParams: Record<string, string>
}

const SCHEME = `${BuildEnv.APP_SCHEME}://`
const SHORT_ORIGIN = `https://${BuildEnv.SHORT_LINK_HOST}`
/** The beginning of links that users share. */
export const dynamicLinksOrigin = `https://${BuildEnv.DYNAMIC_LINK_HOST}`

const HOSTS = [
  BuildEnv.DYNAMIC_LINK_HOST,
  BuildEnv.SHORT_LINK_HOST,
  BuildEnv.WEB_SITE_HOST,
  BuildEnv.SHORT_WEB_HOST,
  // In the browser the app's own page is where links lead.
  ...(PAGE_ORIGIN ? [new URL(PAGE_ORIGIN).hostname] : []),
]
const PATHS: string[] = Object.values(DYNAMIC_LINKS)

const isKnown = (path: string) => PATHS.includes(path) || !!findToolByLink(path.slice(1))

/**
 * The dot matters: news.qel.example belongs to qel.example, while a longer name that merely ends
 * in the same letters doesn't.
 */
const isOwnHost = (name: string) => HOSTS.some(host => name === host || name.endsWith(`.${host}`))

const getLookup = ({ search, searchParams }: URL) => {
  // Read from the raw query, so percent signs stay: ?lookup=abc%3D%3D gives abc%3D%3D, and the
  // user of the lookup has to decode it.
  const [first] = search.slice(1).split("&")
  const unnamed = first.startsWith("lookup=") ? first.split("=")[1] : first
  return (
    searchParams.get("id") ||
    searchParams.get("slug") ||
    (searchParams.get("search") ?? unnamed) ||
    undefined
  )
}

const parse = (urlString: string): ParsedDeepLink | null => {
  const url = new URL(
    urlString.startsWith(SCHEME) ? `https://${urlString.slice(SCHEME.length)}` : urlString,
  )
  if (!isOwnHost(url.hostname)) return null
  const nested = url.searchParams.get("link")
  // The inner address passes the same host check, because parse starts again with it.
  if (nested) return parse(nested.startsWith("/") ? SHORT_ORIGIN + nested : nested)
  const pathname = url.pathname.replace(/\/+/g, "/")
  if (!isKnown(pathname)) return null
  const searchParams = Object.fromEntries(url.searchParams)
  return { pathname, lookup: getLookup(url), urlString, searchParams }
}

/** Reads a link into the app; null for any other address. */
export const parseDeepLink = (urlString: string): ParsedDeepLink | null => {
  try {
    return parse(urlString)
  } catch {
    return null
  }
}
