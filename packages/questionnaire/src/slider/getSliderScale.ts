import type { SliderScale } from "./useSliderTouch.ts"

export interface SliderMeasures {
  min: number
  max: number
  step: number
  /** The whole thumb stays on the track; otherwise its centre reaches both ends. */
  keepThumbInside: boolean
  trackWidth: number
  thumbWidth: number
}

/** A touch sets the centre of the thumb, or its left edge if the thumb stays inside. */
export const getSliderScale = (measures: SliderMeasures): SliderScale => {
  const { min, max, step, keepThumbInside, trackWidth, thumbWidth } = measures
  const room = keepThumbInside ? trackWidth - thumbWidth : trackWidth
  const edge = keepThumbInside ? 0 : thumbWidth / 2
  return {
    ends: [min, max],
    toPosition: value => ((value - min) / (max - min)) * room - edge,
    toValue: touchX => {
      const share = Math.max(0, Math.min(room, touchX)) / room
      return Math.round((min + share * (max - min)) / step) * step
    },
  }
}
