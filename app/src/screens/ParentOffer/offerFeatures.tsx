/*
 * Lists the features of the offer as info cards, in two groups for the landing screen. The first
 * group is a fixed row of three, while the second depends on which chats are available to the
 * user. Texts come from the translations under a prefix for each group.
 */
import { useTranslation } from "react-i18next"
import { getChatOpeningHours, useAvailableChats } from "@/api/chatAvailability"
import { Stack } from "@/design/Stack"
import { AccentInfoCard } from "./AccentInfoCard"

/** Features that the family knows from the pregnancy. */
export const ContinuingFeatures = () => {
  const { t } = useTranslation("translation", {
    keyPrefix: "PARENT_OFFER.LANDING.SECTIONS.FEATURES.WHAT_CARRIES_ON.ITEMS",
  })
  // Each key serves both as the React key and as the start of the translation path, so TIPS reads
  // TIPS.TITLE and TIPS.SUBTITLE. The other fields are passed on to the card unchanged.
  const features = [
    { accent: "mandarin", pictogram: "Calendar", key: "TIPS" },
    { accent: "lilac", pictogram: "Content", key: "CONTENT" },
    { accent: "sea", pictogram: "Conversation", key: "IRRA" },
  ] as const
  return (
    <Stack.Row gap={16}>
      {features.map(({ key, ...look }) => (
        <AccentInfoCard
          key={key}
          {...look}
          grow
          title={t(`${key}.TITLE`)}
          description={t(`${key}.SUBTITLE`)}
        />
      ))}
    </Stack.Row>
  )
}

/** Features for the time after the birth. */
export const NewFeatures = () => {
  const { t } = useTranslation("translation", {
    keyPrefix: "PARENT_OFFER.LANDING.SECTIONS.FEATURES.WHATS_NEW.ITEMS",
  })
  // Without the "default" chat its card is left out, and the card for the tools stands alone.
  const hasProfessionals = useAvailableChats().includes("default")
  // Selects another subtitle for users whose opening hours differ from those in Paris.
  const { isDifferentFromParis } = getChatOpeningHours()
  return (
    <Stack gap={8}>
      <AccentInfoCard
        horizontal
        accent="mandarin"
        pictogram="Graph"
        title={t("TOOLS.TITLE")}
        description={t("TOOLS.SUBTITLE")}
      />
      {hasProfessionals && (
        <AccentInfoCard
          horizontal
          accent="sea"
          pictogram="Conversation"
          title={t("CHAT.TITLE")}
          description={t(isDifferentFromParis ? "CHAT.SUBTITLE_TZ" : "CHAT.SUBTITLE")}
        />
      )}
    </Stack>
  )
}
