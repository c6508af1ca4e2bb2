export type Catalog = { [key: string]: string | Catalog }

/** The JSON files of a folder, as the bundler gives them. */
export interface CatalogFiles {
  (file: string): Catalog
  keys: () => string[]
}

/** Joins the files into one catalog. Each file is read when one of its texts is first needed. */
export const readCatalogs = (files: CatalogFiles): Catalog => {
  const catalog = {}
  for (const file of files.keys()) {
    const namespace = file.replace(/^\.\/|\.json$/g, "")
    Object.defineProperty(catalog, namespace, { enumerable: true, get: () => files(file) })
  }
  return catalog
}
