/*
 * Picks the component for a screen: templates become an image page, and questions are chosen by
 * their type and by whether their options fit it. Whatever the user does ends in the submit
 * callback, with a string for an answer or with nothing for a skip. A question that matches no
 * case falls through to PassingPage, so that the user can still go on.
 */
import {
  type FormQuestion,
  type FormTemplate,
  type ImageQuestionOptions,
  QuestionType,
  type ScaleQuestionOptions,
  type StepScreen,
} from "../engine/index.ts"
import { ImageTemplate, type ImageTemplateProps } from "../kit/ImageTemplate.tsx"
import {
  PassingPage,
  RadioQuestion,
  ScaleQuestion,
  SelectQuestion,
  TextQuestion,
} from "../questions/questions.tsx"

interface ScreenProps {
  /** Call it without a value to skip the screen. */
  submit: (value?: string) => void
  isSubmitting?: boolean
  imageTemplateStyles?: ImageTemplateProps["customStyles"]
}

/**
 * A missing or empty address gives no source at all, rather than one with an empty uri.
 */
const toSource = (address?: string) => (address ? { uri: address } : undefined)

const TemplateScreen = ({
  template: { image, customCTALabel, title, description, resizeMode, footerType, loop },
  submit,
  isSubmitting,
  imageTemplateStyles,
}: ScreenProps & { template: FormTemplate }) => (
  <ImageTemplate
    title={title}
    description={description}
    resizeMode={resizeMode}
    footerType={footerType}
    loop={loop}
    image={toSource(image)}
    CTALabel={customCTALabel}
    onNext={() => submit()}
    isSubmitting={isSubmitting}
    customStyles={imageTemplateStyles}
  />
)

/**
 * The keys are submitted as strings, so a primaryKey of 1 arrives as "1". Without a secondaryKey,
 * the second button submits undefined, which skips the question.
 */
const ImageQuestion = ({
  question: { title, description },
  options,
  submit,
  isSubmitting,
  imageTemplateStyles,
}: ScreenProps & { question: FormQuestion; options: ImageQuestionOptions }) => (
  <ImageTemplate
    title={title}
    description={description}
    resizeMode={options.resizeMode}
    footerType={options.footerType}
    loop={options.loop}
    image={toSource(options.image)}
    lottie={toSource(options.lottie)}
    CTALabel={options.primaryDescription}
    secondaryCTALabel={options.secondaryDescription}
    onNext={() => submit(String(options.primaryKey))}
    onSkip={() => submit(options.secondaryKey && String(options.secondaryKey))}
    isSubmitting={isSubmitting}
    customStyles={imageTemplateStyles}
  />
)

/** Undefined if the options hold no valid range. */
const readScale = (options: object): ScaleQuestionOptions | undefined => {
  const scale: Partial<ScaleQuestionOptions> = options
  // Number turns a missing bound into NaN, and the comparison below is false for NaN, so such a
  // scale is rejected. Bounds given as strings work too.
  const [min, max, step] = [scale.min, scale.max, scale.step].map(Number)
  // A missing or zero step becomes 1: "1" to "5" without a step gives 1, 5 and 1, while 5 to 5
  // gives undefined.
  return max > min ? { ...scale, min, max, step: step || 1 } : undefined
}

/**
 * Tests only that the key is present, not its value or the other fields.
 */
const isPicture = (options: object): options is ImageQuestionOptions => "primaryKey" in options

/** Shows a question. One that can't be answered, or that needs a newer app, can be skipped. */
const QuestionScreen = ({
  question,
  submit,
  isSubmitting,
  imageTemplateStyles,
}: ScreenProps & { question: FormQuestion }) => {
  const { type, title, description, label, maxSelection } = question
  const options = question.options ?? {}
  // The props that the answerable questions share; their answers go straight to submit.
  const input = { title, description, label, isSubmitting, onAnswerPress: submit }
  if (type === QuestionType.TEXT) return <TextQuestion {...input} />
  const scale = type === QuestionType.SCALE && readScale(options)
  if (scale) return <ScaleQuestion {...input} options={scale} />
  if (type === QuestionType.IMAGE && isPicture(options))
    return (
      <ImageQuestion
        question={question}
        options={options}
        submit={submit}
        isSubmitting={isSubmitting}
        imageTemplateStyles={imageTemplateStyles}
      />
    )
  // An empty list would leave nothing to choose, so it goes on to the page that can be skipped.
  if (Array.isArray(options) && options.length) {
    if (type === QuestionType.RADIO) return <RadioQuestion {...input} options={options} />
    if (type === QuestionType.SELECT)
      return <SelectQuestion {...input} options={options} maxSelection={maxSelection} />
  }
  // Reached by unknown types, scales without a valid range, pictures without a primaryKey and
  // choices without options.
  return (
    <PassingPage
      title={title}
      description={description}
      label={label}
      isSubmitting={isSubmitting}
      onPass={() => submit()}
    />
  )
}

export const StepScreenRenderer = ({
  stepScreen,
  ...props
}: ScreenProps & { stepScreen: StepScreen }) =>
  stepScreen.type === "question" ? (
    <QuestionScreen {...props} question={stepScreen.content} />
  ) : (
    <TemplateScreen {...props} template={stepScreen.content} />
  )
