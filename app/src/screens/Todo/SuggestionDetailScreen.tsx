/*
 * Previews a ready-made list that arrives as a screen parameter and creates a list from its title
 * and tasks when the button is pressed. The cards get no press handlers, so they serve as examples
 * only. Success leads back to the previous screen, while a failure leaves this one standing so
 * that the user can press again.
 */
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { useWhenInFront } from "@/api/http/screenFocus"
import { useCreateTodoList } from "@/api/todo"
import { Button } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { useMarginBottom } from "@/design/ScreenFrame"
import { Stack } from "@/design/Stack"
import { goBack } from "@/navigation/navigate"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { TaskCard } from "./TaskCard"

const FAILURE = { meta: { failureMessage: "JOURNALING.TODO.SUGGESTIONS.ADD_ERROR" } }

/** A ready-made list that the user can add. */
const SuggestionDetailScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.TODO.SUGGESTIONS" })
  const { top } = useSafeAreaInsets()
  const paddingBottom = useMarginBottom(16)
  const { todoListSuggestion: suggestion } = useScreenParams(
    JOURNALING_STACK.TODO_SUGGESTION_DETAIL_SCREEN,
  )
  // Without a suggestion the screen still renders, with an empty title and no cards. The button is
  // disabled in that case, which keeps an empty list from being created.
  const { title = "", todoTasks = [] } = suggestion ?? {}
  // mutateAsync rejects on failure, hence the empty second handler in onPress: goBack is skipped
  // and the rejection does not go unhandled.
  const { mutateAsync: create, isPending } = useCreateTodoList(FAILURE)
  const whenInFront = useWhenInFront()
  return (
    <Stack.Scroll
      grow
      padding={16}
      gap={16}
      paddingTop={top + 16}
      paddingBottom={paddingBottom}
      contentContainerStyle={{ flexGrow: 1 }}
    >
      <NavBar title={title} />
      <Stack gap={8}>
        {todoTasks.map((task, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two tasks can have one title
          <TaskCard key={index} title={task.title} />
        ))}
      </Stack>
      <Button
        size="lg"
        label={t("ADD")}
        isLoading={isPending}
        disabled={!suggestion}
        style={{ marginTop: "auto" }}
        // The request has shown its failure itself.
        onPress={() =>
          whenInFront(create({ title, todoTasks })).then(
            () => goBack(),
            () => {},
          )
        }
      />
    </Stack.Scroll>
  )
}

export default SuggestionDetailScreen
