/*
 * Checks the pure functions behind the weight screens: history, monthly bars, curve labels and the
 * choice of the next form.
 */
import { JOURNALING_STACK } from "@/navigation/routes"
import { getHistoryChartData } from "./monthlyGains"
import { getNextWeightScreen } from "./navigation"
import { getCurvePoints } from "./weightCurve"
import { getHistoryData } from "./weightHistory"

const START = "2026-01-15"

/**
 * Ids follow the order of the arguments, starting at 1, so the weights must be given oldest first.
 */
const weigh = (...weighings: [date: string, weight: number][]) =>
  weighings.map(([date, weight], index) => ({ id: index + 1, date, weight }))

test("gains are counted from the first weighing of the first day", () => {
  // The change on 2026-03-01 is 59.2 - 60 = -0.8 kg, measured from the first weight of the first
  // day and not from 60.3.
  const data = weigh(["2026-02-01", 60], ["2026-02-01", 60.3], ["2026-03-01", 59.2])
  const days = getHistoryData({ data, pregnancyStart: START, isImperial: false })
  expect(
    days.map(({ date, data: items }) => [
      date,
      ...items.map(item => [item.startingPoint, item.amenorrheaWeek, item.deltaLabel]),
    ]),
  ).toEqual([
    ["2026-03-01", [false, 8, "-800 g"]],
    ["2026-02-01", [true, 4, undefined], [true, 4, "+300 g"]],
  ])
})

test("a month's bar sums the changes that end in it", () => {
  // Months run from the 15th. 2026-02-10 is still in month 0, with +0.4. Month 1 has +0.6 and
  // -0.3, which makes 0.3. Month 2 has +0.5 and -0.5, so its sum is 0 and it gets no bar. The
  // added 0.5 puts a bar in the middle of its month.
  const data = weigh(
    ["2026-01-20", 60],
    ["2026-02-10", 60.4],
    ["2026-02-20", 61],
    ["2026-03-10", 60.7],
    ["2026-03-20", 61.2],
    ["2026-04-10", 60.7],
  )
  expect(getHistoryChartData(data, START, false)).toEqual([
    { x: 0.5, y: 0.4 },
    { x: 1.5, y: 0.3 },
  ])
  // The gain of 0.4 kg is about 0.88 lb, rounded to 0.9.
  expect(getHistoryChartData(data.slice(0, 2), START, true)).toEqual([{ x: 0.5, y: 0.9 }])
})

test("labels keep off the curve and off each other", () => {
  const data = weigh(["2026-02-01", 60], ["2026-02-01", 61], ["2026-03-01", 59], ["2026-04-01", 63])
  const label = (selected?: number) =>
    getCurvePoints(data, START, false, selected).flatMap(
      ({ withLabel, labelValue, labelPosition }) =>
        withLabel ? [`${labelValue} ${labelPosition}`] : [],
    )
  expect(label()).toEqual(["60.0kg top"])
  // The selected weight shares its day with the first one, so the first label gives way.
  // Selections on other days leave both labels.
  expect(label(1)).toEqual(["61.0kg bottom"])
  expect(label(2)).toEqual(["60.0kg top", "59.0kg top"])
  expect(label(3)).toEqual(["60.0kg top", "63.0kg bottom"])
})

test("only who has surely no weighing yet is asked for the first one", () => {
  const weights = weigh(["2026-02-01", 60], ["2026-02-20", 61])
  expect(getNextWeightScreen([]).screen).toBe(JOURNALING_STACK.ADD_START_WEIGHT_SCREEN)
  // Undefined means that the list is unknown, so no initial weight is asked for.
  expect(getNextWeightScreen()).toEqual({
    screen: JOURNALING_STACK.ADD_WEIGHT_SCREEN,
    params: {},
  })
  expect(getNextWeightScreen(weights).params?.measure).toEqual({ date: "2026-02-20", value: 61 })
})
