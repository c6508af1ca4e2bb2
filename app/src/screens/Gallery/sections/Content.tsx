/*
 * Renders content cards in their sizes, then placeholders, masterclass parts and empty lists, all
 * from fixed data. One list of items feeds the normal, large and small cards, so its order and its
 * types matter to several sections at once. The press and retry handlers do nothing.
 */
import type { ContentCardData } from "@/api/content/contentCards"
import { ContentCard, ContentCardSmall } from "@/content/cards/ContentCard"
import { ContentCardLarge } from "@/content/cards/ContentCardLarge"
import { ContentCardLargePlaceholder, ContentCardPlaceholder } from "@/content/cards/placeholders"
import { EmptyListExplorer } from "@/content/EmptyListExplorer"
import { Stack } from "@/design/Stack"
import { ContentType } from "@/domain/contentKinds"
import { MasterClassSummaryCardUI } from "../../Masterclass/MasterClassSummaryCardUI"
import { StepItem } from "../../Masterclass/StepItem"
import { Section } from "../Section"

const PICTURES = "/files/content/pictures"
/**
 * The slug gives both the picture path and the name. Any slug other than "mila-brandt" is named
 * Agnès Morel, so a third author needs more than a new entry here. The ids are the indexes, 0 and
 * 1.
 */
const AUTHORS = ["mila-brandt", "agnes-morel"].map((name, id) => ({
  id,
  name: name === "mila-brandt" ? "Mila Brandt" : "Agnès Morel",
  image: { url: `${PICTURES}/expert-${name}.webp` },
}))

/**
 * Each type may appear once, because the cards use it as their React key; the ids repeat and could
 * not serve. Order counts too: the first two items are also the large cards, and the first three
 * the small ones. The fields vary on purpose of coverage: the guide has a theme and no thumbnail,
 * the daily tip has only a title, and the weekly tip's thumbnail is an object with an image and a
 * type instead of a path.
 */
const ITEMS: ContentCardData[] = [
  {
    type: ContentType.article,
    id: 3,
    title: "Afraid of the birth",
    withSearchTitle: "Afraid of the **birth**",
    thumbnail: `${PICTURES}/afraid-of-the-birth.webp`,
    categories: [{ id: 1, name: "Birth", slug: "birthpreparation" }],
    authors: AUTHORS,
    readingTime: "3 min",
  },
  {
    type: ContentType.guide,
    id: 1,
    title: "Positions at the breast, and what to do when it hurts",
    theme: "theme2",
    authors: AUTHORS.slice(1),
    readingTime: "4 min",
  },
  {
    type: ContentType.masterclass,
    id: 1,
    title: "Breathing for birth",
    thumbnail: AUTHORS[1].image.url,
    authors: AUTHORS.slice(1),
    readingTime: "9 min",
  },
  {
    type: ContentType.folder,
    id: 2,
    title: "The first six weeks",
    thumbnail: `${PICTURES}/the-first-six-weeks.webp`,
  },
  {
    type: ContentType.video,
    id: 1,
    title: "A song before sleep",
    thumbnail: `${PICTURES}/a-second-child.webp`,
    readingTime: "5 min",
  },
  { type: ContentType.dailyTip, id: 1, title: "Ten minutes of daylight before noon" },
  {
    type: ContentType.weeklyTip,
    id: 1,
    title: "A boat of paper",
    thumbnail: { image: `${PICTURES}/activity-create.webp`, type: "Create" },
  },
  {
    type: ContentType.fertiTip,
    id: 1,
    title: "What your temperature tells",
    thumbnail: `${PICTURES}/activity-nature.webp`,
  },
]

/**
 * The two StepItems show different states: the first is seen, the second is playing and carries a
 * last position of 400. The large cards differ as well, since only the first gets an additional
 * tag. The two empty lists pair a contact option with no result, and a retry with an error.
 */
export const Content = () => (
  <>
    <Section title="Content cards">
      <Stack gap={8}>
        {ITEMS.map(item => (
          <ContentCard key={item.type} {...item} />
        ))}
        <ContentCardPlaceholder />
      </Stack>
    </Section>
    <Section title="Large">
      <Stack gap={8}>
        <ContentCardLarge {...ITEMS[0]} additionalTag={{ label: "For me" }} />
        <ContentCardLarge {...ITEMS[1]} />
        <ContentCardLargePlaceholder />
      </Stack>
    </Section>
    <Section title="Small">
      <Stack gap={8}>
        {ITEMS.slice(0, 3).map(item => (
          <ContentCardSmall key={item.type} {...item} />
        ))}
      </Stack>
    </Section>
    <Section title="Masterclass">
      <MasterClassSummaryCardUI
        title="Breathing for birth"
        expertName="Agnès Morel"
        expertJob="Midwife"
        expertImage={`${PICTURES}/speaker-agnes-morel.webp`}
      />
      <StepItem title="Heard" trackNumber={1} duration="12 min" isSeen onPress={() => undefined} />
      <StepItem
        title="Begun"
        trackNumber={2}
        duration="12 min"
        lastPosition={400}
        isPlaying
        onPress={() => undefined}
      />
    </Section>
    <Section title="Nothing to show">
      <EmptyListExplorer titleType="NO_RESULT" descriptionType="FROM_FILTER" showContact />
      <EmptyListExplorer titleType="ERROR" descriptionType="ERROR" onRetry={() => undefined} />
    </Section>
  </>
)
