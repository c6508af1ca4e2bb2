/** The screens of questionnaires. */
export {
  type AnimationProps,
  type ButtonProps,
  type ContainerProps,
  type FormComponents,
  useComponents,
} from "./kit/components.tsx"
export { FormMobileProvider } from "./kit/FormMobileProvider.tsx"
export { ImageTemplate, type ImageTemplateProps } from "./kit/ImageTemplate.tsx"
export type { PartialTheme } from "./kit/theme.tsx"
export type { ScaleProps, TextChoiceProps } from "./questions/inputProps.ts"
export { RadioQuestion, SelectQuestion, TextQuestion } from "./questions/questions.tsx"
export { TextChoice } from "./questions/TextChoice.tsx"
export {
  FormRunner,
  type FormRunnerProps,
  type RunData,
  type RunError,
} from "./runner/FormRunner.tsx"
export { StepScreenRenderer } from "./runner/StepScreenRenderer.tsx"
export { type ExitDirection, TransitionManager } from "./runner/TransitionManager.tsx"
