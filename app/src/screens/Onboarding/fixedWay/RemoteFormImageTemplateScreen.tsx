/*
 * Shows one item of the editors' workflow, found by its index in the screen's parameters. Its
 * button hands the whole workflow on with the next index.
 */
import type { ContentColor } from "@/design/colors"
import type { IconName } from "@/design/Icon/Icon"
import { ONBOARDING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { ImageTemplate } from "../../shared/ImageTemplate"
import { getWayBack, handleRemoteFormNavigation, TEMPLATE_TYPE } from "./routes"
import type { ImageItem, OnboardingWorkflowItem } from "./scenario"
import { useResumableStep } from "./useResumableStep"

export interface WorkflowParams {
  workflow: OnboardingWorkflowItem[]
  /**
   * Counted from zero.
   */
  currentIndex: number
}

/**
 * Accepts an object with a `url` or the address itself: `{ url: "a" }` and "a" both give `{ uri:
 * "a" }`. Anything else gives no picture.
 */
const toPicture = (image: unknown) => {
  const address = typeof image === "object" && image && "url" in image ? image.url : image
  return typeof address === "string" ? { uri: address } : undefined
}

const toIcon = ({ name, color }: NonNullable<ImageItem["icon"]>) => ({
  name: name as IconName,
  ...(color && { color: color as ContentColor }),
})

/** A picture with a text, written by the editors. */
const RemoteFormImageTemplateScreen = () => {
  const { workflow = [], currentIndex = 0 } = useScreenParams(
    ONBOARDING_STACK.REMOTE_FORM_IMAGE_TEMPLATE_SCREEN,
  )
  useResumableStep()
  // Undefined when the index lies past the end. Such an item, or one of another type, leaves the
  // texts and the picture empty instead of failing.
  const item = workflow[currentIndex]
  const { title, description, CTALabel, image, icon }: Partial<ImageItem> =
    item?.__component === TEMPLATE_TYPE.IMAGE ? item : {}
  return (
    <ImageTemplate
      image={toPicture(image)}
      icon={icon && toIcon(icon)}
      title={title}
      description={description}
      CTALabel={CTALabel}
      onNext={() => handleRemoteFormNavigation({ workflow, targetIndex: currentIndex + 1 })}
      showBack={!!getWayBack()}
    />
  )
}

export default RemoteFormImageTemplateScreen
