/*
 * Checks the arithmetic behind the charts without rendering: conversion between data and canvas,
 * the path texts of curves, areas and bars, the choice of points to draw and the search for the
 * nearest one. Path texts are compared exactly, so a change in number format or command order
 * fails here too.
 */
import type { Range } from "@/domain/numbers"
import { createChartContext, pointInData } from "./chartContext"
import { areaPath, barPath, curvePath, nearestIndex, pointsAround } from "./geometry"

const CANVAS = { width: 300, height: 300 }
const line = (...xs: number[]) => xs.map(x => ({ x, y: 0 }))

test("places of the data and of the canvas match both ways, also zoomed", () => {
  const whole = createChartContext({ xDomain: [0, 10], yDomain: [0, 10], canvas: CANVAS })
  // The default margins of 24 and 16 leave a plot from 24 to 284, with its middle at 154.
  expect([0, 5, 10].map(whole.xOnCanvas)).toEqual([24, 154, 284])
  expect([0, 5, 10].map(whole.yOnCanvas)).toEqual([276, 146, 16])

  const zoomed = createChartContext({ ...whole, xDisplayedDomain: [2, 4] })
  expect([2, 3, 4].map(zoomed.xOnCanvas)).toEqual([24, 154, 284])
  expect(pointInData({ x: 284, y: 16 }, zoomed)).toEqual({ x: 4, y: 10 })
})

test("curves are cardinal splines", () => {
  const points = [
    { x: 0, y: 0 },
    { x: 10, y: 10 },
    { x: 20, y: 0 },
  ]
  // The control points beside the middle point lie a sixth of the distance between its neighbours
  // away: 20 / 6 = 3.33. A second argument of 1 pulls them onto the points, which gives straight
  // pieces.
  expect(curvePath(points)).toBe("M0,0C0,0 6.67,10 10,10C13.33,10 20,0 20,0")
  expect(curvePath(points, 1)).toBe("M0,0C0,0 10,10 10,10C10,10 20,0 20,0")
  expect(areaPath(points.slice(0, 2), 30)).toBe("M0,0C0,0 10,10 10,10V30H0Z")
  expect(curvePath([])).toBe("")
  expect(areaPath([], 30)).toBe("")
})

test.each<[string, Range, number[]]>([
  ["all points", [0, 9], [0, 1, 2, 3, 4, 5, 6, 7, 8, 9]],
  ["the points in view with two more on each side", [4, 5], [2, 3, 4, 5, 6, 7]],
  ["what a piece needs that crosses the view without a point in it", [4.2, 4.8], [3, 4, 5, 6]],
  ["nothing when the view lies beyond the data", [12, 14], []],
])("a curve is drawn from %s", (_, range, expected) => {
  const points = line(0, 1, 2, 3, 4, 5, 6, 7, 8, 9)
  expect(pointsAround(points, range).map(({ x }) => x)).toEqual(expected)
})

test("the nearest point wins, the earlier one when two are as near", () => {
  const points = line(1, 3, 7)
  // The place 5 is 2 away from both 3 and 7, so index 1 wins. Places beyond the ends get the first
  // or the last point.
  expect([-5, 2, 5, 5.1, 99].map(x => nearestIndex(points, x))).toEqual([0, 0, 1, 2, 2])
})

test("bars have round corners at their free end only", () => {
  const bar = { left: 0, width: 20, from: 100, radius: 6 }
  expect(barPath({ ...bar, to: 50 })).toBe("M0,100V56Q0,50 6,50H14Q20,50 20,56V100Z")
  // An end below the start turns the bar downwards, with the round corners at the bottom. A bar
  // without height gets a radius of 0.
  expect(barPath({ ...bar, to: 150 })).toBe("M0,100V144Q0,150 6,150H14Q20,150 20,144V100Z")
  expect(barPath({ ...bar, to: 100 })).toBe("M0,100V100Q0,100 0,100H20Q20,100 20,100V100Z")
})
