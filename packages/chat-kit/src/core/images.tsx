import { type ComponentType, createContext, type PropsWithChildren, useContext } from "react"
import { Image, type ImageStyle, type StyleProp } from "react-native"

interface Size {
  width: number
  height: number
}

/** Picture components report the size in different ways. */
export interface PictureLoadEvent {
  source?: Size
  nativeEvent?: { source?: Size; target?: unknown }
}

export interface PictureProps {
  source: { uri: string }
  style?: StyleProp<ImageStyle>
  resizeMode?: "cover"
  /** Makes Android decode large pictures at the size in which they are shown. */
  resizeMethod?: "resize"
  onLoad?: (event: PictureLoadEvent) => void
}

const PlatformImage = (props: PictureProps) => <Image {...props} />

const Context = createContext<ComponentType<PictureProps>>(PlatformImage)

/** Sets the host's own component for all pictures inside it. */
export const ImageComponentProvider = ({
  component = PlatformImage,
  children,
}: PropsWithChildren<{ component?: ComponentType<PictureProps> }>) => (
  <Context value={component}>{children}</Context>
)

export const useImageComponent = () => useContext(Context)

/** How large a picture is, from its load event. */
export const getPictureSize = ({ source, nativeEvent }: PictureLoadEvent): Size | undefined => {
  const size = source ?? nativeEvent?.source
  if (size) return size
  const element = nativeEvent?.target as Partial<HTMLImageElement> | undefined
  return element && { width: element.naturalWidth ?? 0, height: element.naturalHeight ?? 0 }
}
