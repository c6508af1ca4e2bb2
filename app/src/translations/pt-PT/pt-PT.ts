/*
 * Joins the JSON files beside this module into one catalog.
 */
import { readCatalogs } from "../readCatalogs"

export default readCatalogs(require.context(".", false, /\.json$/))
