import { clamp, round } from "@/domain/numbers"

export type SliderScale = {
  minimumValue: number
  maximumValue: number
  step: number
  /** The whole thumb stays on the track; otherwise its centre reaches both ends. */
  keepThumbInside: boolean
  trackWidth: number
  thumbWidth: number
}

/** Where the thumb's left edge stands for a value. */
export const valueToPosition = (value: number, scale: SliderScale): number => {
  const share = (value - scale.minimumValue) / (scale.maximumValue - scale.minimumValue)
  return scale.keepThumbInside
    ? share * (scale.trackWidth - scale.thumbWidth)
    : share * scale.trackWidth - scale.thumbWidth / 2
}

export const positionToValue = (position: number, scale: SliderScale): number => {
  const share = scale.keepThumbInside
    ? position / (scale.trackWidth - scale.thumbWidth)
    : (position + scale.thumbWidth / 2) / scale.trackWidth
  return share * (scale.maximumValue - scale.minimumValue) + scale.minimumValue
}

/** The value under the finger: a whole multiple of the step, counted from zero. */
export const touchToValue = (touchX: number, scale: SliderScale): number => {
  const end = scale.keepThumbInside ? scale.trackWidth - scale.thumbWidth : scale.trackWidth
  return round(positionToValue(clamp(touchX, { min: 0, max: end }), scale), scale.step)
}
