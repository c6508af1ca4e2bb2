/*
 * Shows the blocks that surround or fill a piece of content: authors, evaluation, catalogue cards,
 * question verdicts, lists and a gradient banner. All of it is static, with no state held here.
 * The evaluation block stands outside a Section, directly among them.
 */
import {
  FaqPurchaseProGuideCard,
  PregnancyQuestionProGuideCard,
  RecipeProGuideCard,
} from "@/content/features/proGuides"
import { PregnancyQuestionOutputs } from "@/content/features/QuestionVerdict"
import { IconBulletList } from "@/content/lists/IconBulletList"
import { IconTextList } from "@/content/lists/IconTextList"
import { StepPatch } from "@/content/lists/StepPatch"
import { Author } from "@/content/reading/Author"
import { ContentEvaluation } from "@/content/reading/ContentEvaluation"
import { IrraBannerGradient } from "@/content/reading/IrraBanner"
import { Card } from "@/design/Card"
import { Stack } from "@/design/Stack"
import { colorTokens } from "@/design/tokens"
import { PregnancyQuestionCard } from "../../PregnancyQuestions/PregnancyQuestionCard"
import { Section } from "../Section"

/**
 * Shared by all three Author examples. The last one spreads it to drop the image and to rename
 * fromAuthor, which leaves this object unchanged.
 */
const AUTHOR = {
  id: 1,
  name: "Mila Brandt",
  description: "Sleep adviser",
  image: { url: "/files/content/pictures/expert-mila-brandt.webp" },
  longDescription: undefined,
}

/**
 * Does nothing; it only fills the onPress of the catalogue cards.
 */
const open = () => undefined

/**
 * The three catalogue cards appear at full size, then again as compact ones, where flex 1 gives
 * them equal shares of the row. Verdicts are taken from the values of PregnancyQuestionOutputs, so
 * a new output gets its card by itself; each value is also the React key and must be unique. The
 * bullet list text mixes a plain line, dashes and numbers that start at 3, to cover each kind in
 * one string.
 */
export const ContentBlocks = () => (
  <>
    <Section title="Authors">
      <Author author={AUTHOR} />
      <Author variant="fromAuthor" author={AUTHOR} fromAuthor={AUTHOR} />
      <Author
        variant="fromAuthor"
        author={{ ...AUTHOR, image: undefined }}
        fromAuthor={{ ...AUTHOR, name: "Tomas Lindqvist" }}
      />
    </Section>
    <ContentEvaluation />
    <Section title="Catalogues">
      <RecipeProGuideCard onPress={open} />
      <FaqPurchaseProGuideCard onPress={open} />
      <PregnancyQuestionProGuideCard onPress={open} />
      <Stack.Row gap={8}>
        {[RecipeProGuideCard, FaqPurchaseProGuideCard, PregnancyQuestionProGuideCard].map(
          (Guide, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the cards never change places
            <Guide key={place} variant="compact" onPress={open} style={{ flex: 1 }} />
          ),
        )}
      </Stack.Row>
    </Section>
    <Section title="Verdicts">
      {Object.values(PregnancyQuestionOutputs).map(output => (
        <PregnancyQuestionCard key={output} title="Can I eat cheese?" output={output} />
      ))}
    </Section>
    <Section title="Lists">
      <IconBulletList content={"You will learn\n\n- to wait\n- to listen\n\n3. one\n4. two"} />
      <IconTextList
        data={[
          { iconName: "newsmode", text: "1 guide" },
          { iconName: "article", text: "3 articles", iconColor: "accentPrimary" },
        ]}
      />
      <Stack.Row gap={8}>
        <StepPatch step={1} color={colorTokens.accent.lilac.secondary} />
        <StepPatch step={12} color={colorTokens.accent.mandarin.secondary} />
      </Stack.Row>
    </Section>
    <Section title="The assistant's sky">
      <Card height={140}>
        <IrraBannerGradient />
      </Card>
    </Section>
  </>
)
