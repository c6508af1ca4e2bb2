export type Catalog = { [key: string]: string | Catalog }

/** The JSON files of a folder, as the bundler gives them. */
interface CatalogFiles {
  (file: string): Catalog
  keys: () => string[]
}

/** One catalog of all files, each of which is read when a text of it is first needed. */
export const readCatalogs = (files: CatalogFiles): Catalog => {
  const catalog = {}
  for (const file of files.keys()) {
    const namespace = file.replace(/^\.\/|\.json$/g, "")
    Object.defineProperty(catalog, namespace, { enumerable: true, get: () => files(file) })
  }
  return catalog
}
