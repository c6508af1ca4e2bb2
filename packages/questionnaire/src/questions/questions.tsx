/*
 * Builds the page for each kind of question: a header with the title and description, and the
 * input below it. The question components look up their input by kind and hand it the rest of
 * their props, so an answer goes straight from the input to the caller's onAnswerPress.
 * PassingPage uses the same frame with a single button in place of the input.
 */
import type { PropsWithChildren } from "react"
import { View } from "react-native"
import { useComponents } from "../kit/components.tsx"
import { createStyles } from "../kit/theme.tsx"
import type {
  MultipleChoiceProps,
  OneChoiceProps,
  ScaleProps,
  TextChoiceProps,
} from "./inputProps.ts"
import { useQuestionInputs } from "./questionInputs.ts"

interface Heading {
  title: string
  description?: string
}

/**
 * Stands in for an empty label as well as a missing one, because the pages test with || and not
 * ??.
 */
const CONFIRM = "OK"

const QuestionPage = ({ title, description, children }: PropsWithChildren<Heading>) => {
  const styles = useStyles()
  const { StepHeader } = useComponents()
  return (
    <View style={styles.page}>
      <StepHeader title={title} description={description} />
      {children}
    </View>
  )
}

/**
 * No default label is filled in here, since the package's own input for this kind answers on a
 * press and has no confirming button.
 */
export const RadioQuestion = ({ title, description, ...input }: Heading & OneChoiceProps) => {
  // Renamed because JSX takes a lower-case tag for a built-in element.
  const { radio: Input } = useQuestionInputs()
  return (
    <QuestionPage title={title} description={description}>
      <Input {...input} />
    </QuestionPage>
  )
}

/**
 * label is taken out so that the default can be filled in; options, maxSelection and the handler
 * reach the input unchanged.
 */
export const SelectQuestion = ({
  title,
  description,
  label,
  ...input
}: Heading & MultipleChoiceProps) => {
  const { select: Input } = useQuestionInputs()
  return (
    <QuestionPage title={title} description={description}>
      <Input {...input} label={label || CONFIRM} />
    </QuestionPage>
  )
}

export const TextQuestion = ({
  title,
  description,
  label,
  ...input
}: Heading & TextChoiceProps) => {
  const { text: Input } = useQuestionInputs()
  return (
    <QuestionPage title={title} description={description}>
      <Input {...input} label={label || CONFIRM} />
    </QuestionPage>
  )
}

export const ScaleQuestion = ({ title, description, label, ...input }: Heading & ScaleProps) => {
  const { scale: Input } = useQuestionInputs()
  return (
    <QuestionPage title={title} description={description}>
      <Input {...input} label={label || CONFIRM} />
    </QuestionPage>
  )
}

/**
 * onPass carries no answer, unlike an input's onAnswerPress.
 */
interface PassingPageProps extends Heading {
  label?: string
  isSubmitting?: boolean
  onPass: () => void
}

/** Shown for a question that can't be asked here: its text, and a button that skips it. */
export const PassingPage = ({ label, isSubmitting, onPass, ...heading }: PassingPageProps) => {
  const styles = useStyles()
  const { PrimaryButton } = useComponents()
  return (
    <QuestionPage {...heading}>
      <PrimaryButton style={styles.button} isLoading={isSubmitting} onPress={onPass}>
        {label || CONFIRM}
      </PrimaryButton>
    </QuestionPage>
  )
}

/**
 * The page grows with its parent, and the button's automatic margin takes the height left over.
 */
const useStyles = createStyles(({ spacing }) => ({
  page: { flexGrow: 1, gap: spacing.xl, padding: spacing.md, paddingTop: spacing.lg },
  button: { marginTop: "auto" },
}))
