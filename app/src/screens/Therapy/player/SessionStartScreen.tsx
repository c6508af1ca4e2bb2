/*
 * Lets the user choose the chapter with which a guided session begins. The choice is local state;
 * the button turns it into an order of chapters and replaces this screen with the content player,
 * which works through that order.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { Pictogram } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { THERAPY_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { ScrollPage } from "../../shared/ScrollPage"
import { replaceTherapy } from "../openTherapy"
import { ListTile } from "../start/ListTile"

/** With which chapter to begin; the others follow. */
const SessionStartScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "THERAPY.DEFAULT.SESSION_START" })
  const {
    slug = "",
    session,
    therapyItemId = "",
  } = useScreenParams(THERAPY_STACK.SESSIONS_START_SCREEN)
  // Suggests the first unfinished chapter. This hook stands before the return for a missing
  // session, because hooks must run in the same order on each render.
  const [selected, setSelected] = useState(session?.firstUnfinishedChapterIndex ?? 0)
  if (!session) return null
  const { chapters, order } = session

  // The chosen chapter is moved to the front and the others keep their order: with three chapters
  // and 1 selected the flow is [1, 0, 2]. The session's order counts from 1 while the player's
  // sessionIndex counts from 0, hence the subtraction. The first chapter opens at its first
  // unfinished content.
  const goToSessionContentScreen = () =>
    replaceTherapy(THERAPY_STACK.SESSION_CONTENT_SCREEN, {
      slug,
      sessionIndex: order - 1,
      chapterIndexFlow: [
        selected,
        ...chapters.flatMap((_, index) => (index === selected ? [] : [index])),
      ],
      initialContentIndex: chapters[selected]?.firstUnfinishedContentIndex ?? 0,
      therapyItemId,
      consumptionType: "guided",
    })

  return (
    <ScrollPage>
      <Stack align="center" gap={16}>
        <Pictogram name="Content" size={160} />
        <Text font="h1" align="center" role="heading">
          {t("TITLE")}
        </Text>
      </Stack>
      <Stack gap={12}>
        {chapters.map(({ title, illustration }, index) => (
          <ListTile
            // biome-ignore lint/suspicious/noArrayIndexKey: a chapter is its place
            key={index}
            label={title}
            iconUri={illustration}
            selected={index === selected}
            onPress={() => setSelected(index)}
          />
        ))}
      </Stack>
      <Stack marginTop="auto">
        <Button
          testID="startChapter"
          size="lg"
          alignSelf="stretch"
          label={t("CTA")}
          onPress={goToSessionContentScreen}
        />
      </Stack>
    </ScrollPage>
  )
}

export default SessionStartScreen
