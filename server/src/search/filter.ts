/*
 * Turns the text of a filter into a function that tells whether a document matches. The text is
 * first cut into tokens, then read from left to right by small functions that share one position
 * and move it on. Anything outside the grammar is refused with status 400 while parsing, before a
 * document is tested.
 */
import { refuse } from "../refusal.ts"

type Test = (document: Record<string, unknown>) => boolean

/**
 * A quoted text with \' and \\ inside, an operator, or a bare word such as 12, true or
 * foodCategory.id.
 */
const TOKEN = /\s*(?:'((?:[^'\\]|\\.)*)'|"((?:[^"\\]|\\.)*)"|(!=|[=[\],])|([^\s'"=![\],]+))/y

/**
 * The kind keeps quoted text apart from grammar, so that 'AND' or ']' in quotes is a value.
 */
interface Token {
  text: string
  kind: "value" | "sign" | "word"
}

const readTokens = (filter: string): Token[] => {
  const tokens: Token[] = []
  // Spaces at the end hold no token, so reading on into them would refuse the filter.
  const end = filter.trimEnd().length
  // The expression is shared and remembers where its last match ended, so each filter has to start
  // it over.
  TOKEN.lastIndex = 0
  while (TOKEN.lastIndex < end) {
    const start = TOKEN.lastIndex
    const [, single, double, sign, word] =
      TOKEN.exec(filter) ??
      refuse(400, `The filter can't be read from "${filter.slice(start)}" on.`)
    const quoted = single ?? double
    if (quoted !== undefined) tokens.push({ text: quoted.replace(/\\(.)/g, "$1"), kind: "value" })
    else tokens.push(sign ? { text: sign, kind: "sign" } : { text: word ?? "", kind: "word" })
  }
  return tokens
}

/** The values at a path such as "foodCategory.id", as texts, so that 12 equals "12". */
const valuesAt = (document: unknown, path: string): string[] => {
  let value = document
  for (const name of path.split("."))
    value = typeof value === "object" && value !== null ? Reflect.get(value, name) : undefined
  // A single 7 becomes ["7"]. A missing value becomes an empty list, which fails every = and IN
  // and therefore passes every != and NOT IN.
  return value === undefined || value === null ? [] : [value].flat().map(String)
}

/**
 * Parses clauses joined by AND: `key = value`, `key != value`, `key IN [..]`, `key NOT IN [..]`. A
 * list matches if one of its items does.
 */
export const parseFilter = (filter: string): Test => {
  const tokens = readTokens(filter)
  let position = 0
  const fail = (wanted: string) =>
    refuse(400, `The filter "${filter}" needs ${wanted} at its part ${position + 1}.`)
  const next = () => tokens[position++]
  // Moves on only if the token is the wanted one, so alternatives can be tried in turn. Words
  // match in any case, but the wanted text must be given in capitals.
  const isNext = (text: string) => {
    const token = tokens[position]
    const found = token?.kind !== "value" && token?.text.toUpperCase() === text
    if (found) position++
    return found
  }
  const readValue = () => {
    const token = next()
    return token && token.kind !== "sign" ? token.text : fail("a value")
  }
  const readList = () => {
    if (!isNext("[")) fail("a list in brackets")
    const values: string[] = []
    while (!isNext("]")) {
      // A comma is needed before each item but the first. [1 2] fails here, while [] is allowed
      // and matches nothing.
      if (values.length > 0 && !isNext(",")) fail("a comma")
      values.push(readValue())
    }
    return values
  }
  const readClause = (): Test => {
    const path = readValue()
    const isAmong = (wanted: string[]): Test => {
      const known = new Set(wanted)
      return document => valuesAt(document, path).some(value => known.has(value))
    }
    const not =
      (test: Test): Test =>
      document =>
        !test(document)
    if (isNext("=")) return isAmong([readValue()])
    if (isNext("!=")) return not(isAmong([readValue()]))
    if (isNext("IN")) return isAmong(readList())
    if (isNext("NOT") && isNext("IN")) return not(isAmong(readList()))
    return fail("=, !=, IN or NOT IN")
  }

  const clauses: Test[] = []
  while (position < tokens.length) {
    // In "id = 7 OR id = 8" the fourth token isn't AND, so the message speaks of part 4.
    if (clauses.length > 0 && !isNext("AND")) fail("AND")
    clauses.push(readClause())
  }
  // Without clauses every document matches, so an empty filter lets all through.
  return document => clauses.every(clause => clause(document))
}
