/*
 * Shows one CollapsibleList for each list that useTodoLists returns, in a scroll view that
 * receives the tab bar's shared scroll values, above two buttons that open the screens for
 * managing lists and for adding a task. The same reading goes to Loaded and to the rendering
 * inside it, which reads data optionally because there is none before a first success. The empty
 * notice needs a length of exactly 0, so missing data shows neither lists nor notice. The buttons
 * stand outside Loaded and do not depend on the reading.
 */
import { useTranslation } from "react-i18next"

import { useTodoLists } from "@/api/todo"
import { NoContent } from "@/content/NoContent"
import { Button } from "@/design/Button"
import TabScrollView, {
  type TabScrollViewProps,
} from "@/design/bars/ScrollableTabBar/TabScrollView"
import { Loaded } from "@/design/Loaded"
import { FixedActionSheet } from "@/design/overlays/FixedActionSheet"
import { Stack } from "@/design/Stack"
import { JOURNALING_STACK } from "@/navigation/routes"
import { openTool } from "@/trackers/openTool"

import { CollapsibleList } from "./CollapsibleList"

/** The family's own lists. */
export const MyTodos = (page: Pick<TabScrollViewProps, "activeTab" | "scrollSharedValues">) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.TODO.PERSO" })
  const reading = useTodoLists()
  return (
    <Stack style={{ flex: 1 }}>
      <Stack style={{ flex: 1 }}>
        <Loaded reading={reading}>
          <TabScrollView {...page} contentContainerStyle={{ paddingHorizontal: 16, gap: 16 }}>
            {reading.data?.map(list => (
              <CollapsibleList key={list.id} list={list} />
            ))}
            {reading.data?.length === 0 && (
              <NoContent iconName="custom:health_pro_shrug" title="" description={t("EMPTY")} />
            )}
          </TabScrollView>
        </Loaded>
      </Stack>
      <FixedActionSheet direction="row" enabled={false}>
        <Button
          size="lg"
          variant="subtle"
          label={t("BOTTOM_ACTIONS.SECONDARY")}
          onPress={() => openTool(JOURNALING_STACK.MANAGE_TODO_LISTS_SCREEN)}
          style={{ flex: 1 }}
        />
        <Button
          size="lg"
          leftIcon={{ name: "add" }}
          label={t("BOTTOM_ACTIONS.PRIMARY")}
          onPress={() => openTool(JOURNALING_STACK.NEW_TASK_SCREEN)}
          style={{ flex: 1 }}
        />
      </FixedActionSheet>
    </Stack>
  )
}
