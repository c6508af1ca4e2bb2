/*
 * Requests the form for a chat subject as soon as the screen opens, showing a loader with a back
 * button meanwhile. On success the form runner replaces this screen; on failure an error is shown,
 * and closing it goes back.
 */
import { useEffect, useState } from "react"
import { StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { useGetSatisfactionForm } from "@/api/chat/subjects"
import { useWhenInFront } from "@/api/http/screenFocus"
import { BackButton } from "@/design/bars/BackButton"
import { Loader } from "@/design/Loader"
import ErrorModal from "@/design/overlays/ErrorModal"
import { Stack } from "@/design/Stack"
import { goBack, replace } from "@/navigation/navigate"
import { CHAT_STACK, NAVIGATOR_NAMES, THERAPY_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

/** Loads the questionnaire about a conversation, and opens it in its own place. */
const SatisfactionRedirectionScreen = () => {
  const { top, bottom } = useSafeAreaInsets()
  const { subjectId } = useScreenParams(CHAT_STACK.SATISFACTION_REDIRECTION_SCREEN)
  const { mutateAsync: getForm } = useGetSatisfactionForm()
  const whenInFront = useWhenInFront()
  const [hasFailed, setHasFailed] = useState(false)

  useEffect(() => {
    // Belongs to one run of the effect. Once the cleanup has cleared it, a late answer neither
    // navigates nor shows an error.
    let isWanted = true
    // The failure handler is the second argument of then, so it handles a failed request but not
    // an error thrown by the success handler.
    whenInFront(getForm(subjectId ?? 0)).then(
      ({ data: { formSlug, formAnswerId } }) => {
        if (!isWanted) return
        // Replacing keeps this screen out of the history. Otherwise going back from the form would
        // lead here again.
        replace(NAVIGATOR_NAMES.THERAPY_NAVIGATOR, {
          screen: THERAPY_STACK.FORM_RUNNER_SCREEN,
          params: { slug: formSlug, formAnswerId },
        })
      },
      () => isWanted && setHasFailed(true),
    )
    return () => {
      isWanted = false
    }
  }, [subjectId, getForm, whenInFront])

  return (
    <Stack grow paddingTop={top} paddingBottom={bottom}>
      <Loader size="lg" style={StyleSheet.absoluteFill} />
      <Stack align="flex-start" paddingTop={24} paddingLeft={24}>
        <BackButton />
      </Stack>
      <ErrorModal
        isVisible={hasFailed}
        onClose={() => {
          // The modal is hidden before leaving, as this screen has nothing else to offer after a
          // failure.
          setHasFailed(false)
          goBack()
        }}
      />
    </Stack>
  )
}

export default SatisfactionRedirectionScreen
