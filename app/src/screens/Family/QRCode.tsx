import { useEffect, useState } from "react"

import { colorTokens } from "@/design/tokens"
import { Path, Svg } from "@/platform/media/svg"

/** Scanners want this many free squares around a code. */
const MARGIN = 4

/** Draws each dark square of the code as a piece of one path. */
const getPath = (size: number, data: ArrayLike<number>) =>
  Array.from(data, (isDark, at) =>
    isDark ? `M${(at % size) + MARGIN} ${Math.floor(at / size) + MARGIN}h1v1h-1z` : "",
  ).join("")

const createDrawing = async (text: string) => {
  const { create } = await import("qrcode")
  const { size, data } = create(text, { errorCorrectionLevel: "M" }).modules
  return { path: getPath(size, data), grid: size + 2 * MARGIN }
}

interface QRCodeProps {
  value: string
  /** The side in points. */
  size: number
  label: string
}

export const QRCode = ({ value, size, label }: QRCodeProps) => {
  const [drawing, setDrawing] = useState({ path: "", grid: 1 })
  useEffect(() => {
    let isCurrent = true
    createDrawing(value).then(
      made => isCurrent && setDrawing(made),
      () => {},
    )
    return () => {
      isCurrent = false
    }
  }, [value])
  return (
    <Svg
      role="img"
      aria-label={label}
      testID={`qrCode ${value}`}
      width={size}
      height={size}
      viewBox={`0 0 ${drawing.grid} ${drawing.grid}`}
    >
      <Path d={drawing.path} fill={colorTokens.primitives.black} />
    </Svg>
  )
}
