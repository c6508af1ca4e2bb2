/*
 * Holds the set of components that questionnaires are drawn with and lets callers swap parts of it
 * through React context. useComponents reads the set of the nearest provider, or the defaults if
 * there is none. Providers can be nested, each laying its own entries over the set from outside.
 * Loader and StepHeader take only types from here, so importing them makes no circle at run time.
 */
import {
  type ComponentType,
  createContext,
  type PropsWithChildren,
  useContext,
  useMemo,
} from "react"
import { Image, type ImageResizeMode, type StyleProp, type ViewStyle } from "react-native"
import type { StepScreen } from "../engine/index.ts"
import type { QuestionInputs } from "../questions/inputProps.ts"
import { BackButton, PrimaryButton, SecondaryButton } from "./Buttons.tsx"
import { Container } from "./Container.tsx"
import { Loader } from "./Loader.tsx"
import { StepHeader } from "./StepHeader.tsx"

export interface ButtonProps {
  onPress?: () => void
  children?: string
  size?: "md" | "lg"
  isLoading?: boolean
  disabled?: boolean
  rightIcon?: { name: "chevron_right" }
  testID?: string
  style?: StyleProp<ViewStyle>
}

export interface ContainerProps extends PropsWithChildren {
  /** The screen inside, for containers that differ by screen. */
  stepScreen?: StepScreen
  style?: StyleProp<ViewStyle>
}

export interface LoaderProps {
  size?: number
  color?: string
  style?: StyleProp<ViewStyle>
}

export interface StepHeaderProps {
  title: string
  description?: string
}

export interface PictureProps {
  source: { uri: string }
  resizeMode?: Extract<ImageResizeMode, "contain" | "cover">
  onError?: () => void
  style?: Pick<ViewStyle, "width" | "height">
}

export interface AnimationProps extends Omit<PictureProps, "source"> {
  source: { uri: string } | Record<string, unknown>
  autoPlay?: boolean
  loop?: boolean
}

/** The components that questionnaires are drawn with. All can be replaced. */
export interface FormComponents {
  Container: ComponentType<ContainerProps>
  Loader: ComponentType<LoaderProps>
  Image: ComponentType<PictureProps>
  /** Plays animations. Without it, pictures are shown instead. */
  LottieView?: ComponentType<AnimationProps>
  PrimaryButton: ComponentType<ButtonProps>
  SecondaryButton: ComponentType<ButtonProps>
  BackButton: ComponentType<ButtonProps>
  StepHeader: ComponentType<StepHeaderProps>
  /** Replaces the package's inputs, by kind of question. */
  questionComponents: Partial<QuestionInputs>
}

/**
 * Narrows React Native's Image to PictureProps, so a replacement has just these four props to
 * support.
 */
const Picture = (props: PictureProps) => <Image {...props} />

/**
 * LottieView is left out, so no animation plays until a provider brings a player.
 * questionComponents is empty because useQuestionInputs lays it over the package's own inputs;
 * those import this module, so naming them here would make the imports circular.
 */
const defaults: FormComponents = {
  Container,
  Loader,
  Image: Picture,
  PrimaryButton,
  SecondaryButton,
  BackButton,
  StepHeader,
  questionComponents: {},
}

const ComponentsContext = createContext(defaults)

export const useComponents = () => useContext(ComponentsContext)

export type ComponentsProviderProps = PropsWithChildren<{ components?: Partial<FormComponents> }>

/** Replaces some of the components for everything inside. */
export const ComponentsProvider = ({ components, children }: ComponentsProviderProps) => {
  // Read above the new provider, so this is the set of the enclosing one.
  const outer = useComponents()
  // questionComponents is merged separately, since the plain spread would drop the outer inputs:
  // an outer radio and an inner text give both. The memo keeps the same value while outer and
  // components stay the same objects; a components object written inline is new on each render and
  // makes the readers render again.
  const value = useMemo(
    () => ({
      ...outer,
      ...components,
      questionComponents: { ...outer.questionComponents, ...components?.questionComponents },
    }),
    [outer, components],
  )
  return <ComponentsContext value={value}>{children}</ComponentsContext>
}
