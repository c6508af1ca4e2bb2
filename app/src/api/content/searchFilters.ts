/**
 * Builds the filter expression of a search from optional conditions. Each condition becomes a
 * clause or an empty string; the empty ones are dropped and the others joined with AND. Category 3
 * with the excluded levels 4 and 5 gives "categoryIds = '3' AND ageLevelIds NOT IN [4,5]".
 */
type FilterValue = string | number

export const DEFAULT_FILTER_KEYS = {
  category: "categoryIds",
  ageLevel: "ageLevelIds",
  excludedAgeLevels: "ageLevelIds",
}

export interface SearchFilters {
  baseFilter?: string
  category?: FilterValue | FilterValue[]
  ageLevel?: FilterValue | FilterValue[]
  excludedAgeLevels?: FilterValue[]
  ids?: FilterValue[]
  /** The fields that the filters test. */
  keys?: typeof DEFAULT_FILTER_KEYS
}

/**
 * Puts a backslash before quotes and backslashes, so that a value can't end its own string: l'eau
 * becomes 'l\'eau'.
 */
const quote = (value: FilterValue) => `'${String(value).replace(/[\\']/g, "\\$&")}'`

/** Lists stand without quotes, so they hold numbers only: values can come from links. */
const toNumbers = (values: FilterValue[]) =>
  values.filter(value => /^-?\d+(\.\d+)?$/.test(String(value)))

const getListClause = (key: string, operator: "IN" | "NOT IN", values: FilterValue[] = []) =>
  values.length ? `${key} ${operator} [${toNumbers(values).join(",")}]` : ""

const getClause = (key: string, value?: FilterValue | FilterValue[]) => {
  if (Array.isArray(value)) return getListClause(key, "IN", value)
  // Undefined, "" and 0 all mean that there is no condition.
  return value ? `${key} = ${quote(value)}` : ""
}

export const formatSearchFilters = ({
  baseFilter = "",
  category,
  ageLevel,
  excludedAgeLevels,
  ids,
  keys = DEFAULT_FILTER_KEYS,
}: SearchFilters) =>
  [
    baseFilter,
    getClause(keys.category, category),
    getClause(keys.ageLevel, ageLevel),
    getListClause(keys.excludedAgeLevels, "NOT IN", excludedAgeLevels),
    getListClause("id", "IN", ids),
  ]
    .filter(clause => clause)
    .join(" AND ")
