import { useSafeAreaInsets } from "react-native-safe-area-context"

import { BackButton } from "@/design/bars/BackButton"
import type { IconName } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { ONBOARDING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { ImageTemplate } from "../../Forms/ImageTemplate"
import { getWayBack, handleRemoteFormNavigation, TEMPLATE_TYPE } from "./routes"
import type { ImageItem, OnboardingWorkflowItem } from "./scenario"
import { useResumableStep } from "./useResumableStep"

export interface WorkflowParams {
  workflow: OnboardingWorkflowItem[]
  currentIndex: number
}

const toPicture = (image: unknown) => {
  const address = typeof image === "object" && image && "url" in image ? image.url : image
  return typeof address === "string" ? { uri: address } : undefined
}

/** A picture with a text, written by the editors. */
const RemoteFormImageTemplateScreen = () => {
  const { workflow = [], currentIndex = 0 } = useScreenParams(
    ONBOARDING_STACK.REMOTE_FORM_IMAGE_TEMPLATE_SCREEN,
  )
  const { top } = useSafeAreaInsets()
  useResumableStep()
  const item = workflow[currentIndex]
  const { title, description, CTALabel, image, icon }: Partial<ImageItem> =
    item?.__component === TEMPLATE_TYPE.IMAGE ? item : {}
  return (
    <>
      <ImageTemplate
        resizeMode="cover"
        image={toPicture(image)}
        CoverComponent={icon && <ImageTemplate.IconCover name={icon.name as IconName} />}
        title={title}
        description={description}
        CTALabel={CTALabel}
        onNext={() => handleRemoteFormNavigation({ workflow, targetIndex: currentIndex + 1 })}
      />
      {getWayBack() && (
        <Stack.Absolute top={top + 16} left={16}>
          <BackButton variant="secondary" />
        </Stack.Absolute>
      )}
    </>
  )
}

export default RemoteFormImageTemplateScreen
