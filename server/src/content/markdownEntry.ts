/**
 * An entry written as Markdown. Lines `name: value` stand between two lines "---", as `name.en` when
 * they hold for one language. Texts follow, each after a comment that names its language and, unless
 * it is `content`, its field. The first heading is the title. In guides a line "---" turns the page.
 *
 *     <!-- en -->
 *     # Title
 *     Text of the field `content`
 *     <!-- en summary -->
 *     Text of the field `summary`
 */
export const parseMarkdown = (file: string): Record<string, unknown> => {
  const [, head = "", body = ""] = file.match(/^---\n(.*?)\n---\n(.*)$/s) ?? []
  const fields: Record<string, unknown> = {}
  const texts: Record<string, Record<string, string>> = {}
  const write = (field: string, language: string, text: string) => {
    texts[field] = { ...texts[field], [language]: text }
  }

  for (const line of head.trim().split("\n")) {
    const [, name = "", language, value = ""] = line.match(/^(\w+)(?:\.(\w+))?: ?(.*)$/) ?? []
    if (language) write(name, language, value)
    else if (name === "features") fields.featureRecommendations = parseFeatures(value)
    else fields[name] = parseValue(value)
  }
  const [, ...parts] = body.split(/^<!-- (\w+)(?: (\w+))? -->\n/m)
  for (let part = 0; part < parts.length; part += 3) {
    const [language = "", field = "content", text = ""] = parts.slice(part, part + 3)
    const [, title, rest = text] = text.match(/^\s*# ([^\n]*)\n(.*)$/s) ?? []
    if (title) write("title", language, title)
    // The app looks for underscores; Markdown formatters write the same break as hyphens.
    write(field, language, rest.trim().replace(/^---$/gm, "___"))
  }
  return { ...fields, ...texts }
}

/** Reads the features of the app that a text recommends: "[tool/sleep, catalog/recipes]". */
const parseFeatures = (text: string) =>
  [...text.matchAll(/(\w+)\/([\w-]+)/g)].map(([, kind = "", name], index) => ({
    id: index + 1,
    blockType: `reco_feat_${kind}s`,
    [kind]: name,
  }))

const parseValue = (text: string): unknown => {
  if (text.startsWith("["))
    return text
      .slice(1, -1)
      .split(",")
      .map(part => part.trim())
      .filter(Boolean)
      .map(parseValue)
  return /^\d+$/.test(text) ? Number(text) : text
}
