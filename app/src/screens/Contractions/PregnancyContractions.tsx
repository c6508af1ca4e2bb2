import { unfilteredRowWidgets } from "../Tools/rowWidgets"

const ContractionRow = unfilteredRowWidgets["user-contraction"]

/** On the home: the way to the contraction timer. */
const PregnancyContractions = () => <ContractionRow accent="sea" />

export default PregnancyContractions
