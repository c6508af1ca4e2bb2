/*
 * Gathers what differs between weight, height and head circumference, so that screens and cards
 * can share their code and look up the rest by kind. Some entries are hooks: a component that
 * calls one through this record has to keep its kind while mounted, or else call the hooks of all
 * kinds on each render.
 */
import {
  logAddChildCranial,
  logAddChildHeight,
  logAddChildWeight,
  logUnavailableChildCranial,
  logUnavailableChildHeight,
  logUnavailableChildWeight,
} from "@/analytics/trackerEvents"
import {
  useAddChildCranial,
  useAddChildHeight,
  useAddChildWeight,
  useDeleteChildCranial,
  useDeleteChildHeight,
  useDeleteChildWeight,
  useEditChildCranial,
  useEditChildHeight,
  useEditChildWeight,
  useGetChildCranialList,
  useGetChildHeightList,
  useGetChildWeightList,
} from "@/api/childGrowth"
import { getCentimeterDeltaLabel, getWeightDeltaLabel } from "@/trackers/measures/deltaLabels"

/** The kinds of measure, as routes name them. */
export const DISPLAYED_CHART = { WEIGHT: "weight", HEIGHT: "height", CRANIAL: "cranial" } as const
/**
 * Derived from the values above, not their keys: "weight", "height" or "cranial". The same words
 * index `GROWTH_KINDS` and travel in route parameters.
 */
export type DisplayedChart = (typeof DISPLAYED_CHART)[keyof typeof DISPLAYED_CHART]

/**
 * Shared by the two kinds measured in centimetres. It is spread first in their entries, so a field
 * written there would take precedence.
 */
const LENGTH = { unit: "cm", fractionDigits: 1, getDeltaLabel: getCentimeterDeltaLabel } as const

/** The differences between the kinds. `text` is the end of the keys of their texts. */
export const GROWTH_KINDS = {
  weight: {
    text: "WEIGHT",
    unit: "kg",
    fractionDigits: 2,
    /** About that of a newborn. */
    firstValue: 3,
    getDeltaLabel: getWeightDeltaLabel,
    useList: useGetChildWeightList,
    useAdd: useAddChildWeight,
    useEdit: useEditChildWeight,
    useDelete: useDeleteChildWeight,
    logAdd: logAddChildWeight,
    logUnavailable: logUnavailableChildWeight,
  },
  height: {
    ...LENGTH,
    text: "HEIGHT",
    firstValue: 50,
    useList: useGetChildHeightList,
    useAdd: useAddChildHeight,
    useEdit: useEditChildHeight,
    useDelete: useDeleteChildHeight,
    logAdd: logAddChildHeight,
    logUnavailable: logUnavailableChildHeight,
  },
  cranial: {
    ...LENGTH,
    text: "CRANIAL",
    firstValue: 34,
    useList: useGetChildCranialList,
    useAdd: useAddChildCranial,
    useEdit: useEditChildCranial,
    useDelete: useDeleteChildCranial,
    logAdd: logAddChildCranial,
    logUnavailable: logUnavailableChildCranial,
  },
} as const
