/*
 * Shows the components for reading text: rendered Markdown, collapsible blocks, strings with
 * inline marks and loading placeholders. The longer samples are constants above the component,
 * which holds no state of its own. Two small markup forms appear besides Markdown: double
 * asterisks for bold, and colours between single asterisks.
 */
import { PremiumBanner } from "@/design/bars/PremiumBanner"
import { Collapsable } from "@/design/Collapsible"
import { Markdown } from "@/design/markdown/Markdown"
import { PlaceholderLine } from "@/design/PlaceholderLine"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { TextBold } from "@/design/TextBold"
import { colorTokens } from "@/design/tokens"
import { Section } from "../Section"

/**
 * Mixes three heading levels, a bare address and a mail link, a numbered list nested in a bullet,
 * a quote, a rule and a table. The lines start at the left edge because indentation has meaning in
 * Markdown: the two spaces before "1. bath" are what nest it. The backticks around "awake" are
 * escaped, or they would end the template string.
 */
const ARTICLE = `# Sleep in the first weeks

A newborn sleeps "when it wants" -- **fourteen to seventeen hours** a day, *never* in one go.
Read more at https://example.org or [write to us](mailto:help@example.org).

## What helps

- A dark, quiet room
- The same few steps every evening:
  1. bath
  2. feed
  3. a song
- Patience

> Always lay your baby on its back, on a firm mattress, without pillow or blanket.

### Step by step

1. Watch for the first yawn, which comes well before the tears, and dim the light then.
2. Put the baby down \`awake\`.

---

| Age | Hours |
|---|---|
| 0 to 3 months | 14 to 17 |
| 4 to 11 months | 12 to 15 |
`

const BOLD_TEXT = "The next feed is **in two hours** or so."

/**
 * Needed for the banner title, which writes the colour values themselves into its string: one
 * before the name and another after it.
 */
const { accent, content } = colorTokens

/**
 * The two collapsibles differ in toggleStrategy and in their start: "global" mounts closed and
 * "header" mounts opened.
 */
export const Reading = () => (
  <>
    <Section title="Markdown">
      <Markdown.Memo content={ARTICLE} />
    </Section>
    <Section title="Collapsible">
      {(["global", "header"] as const).map(strategy => (
        <Collapsable
          key={strategy}
          toggleStrategy={strategy}
          mountOpened={strategy === "header"}
          Header={
            <Text font="h4" grow>
              Can I take my baby out in the first days?
            </Text>
          }
        >
          <Text style={{ paddingTop: 8 }}>
            Yes. Dress it in one layer more than yourself, keep it out of the sun, and go home when
            one of you has had enough.
          </Text>
        </Collapsable>
      ))}
    </Section>
    <Section title="Marked texts">
      <TextBold>{BOLD_TEXT}</TextBold>
      <PremiumBanner
        title={`Join *${accent.mandarin.secondary}*Camille*${content.primaryInverse}*!`}
        description="Follow your baby together: every feed, nap and note in both phones."
        onPress={() => undefined}
      />
    </Section>
    <Section title="Placeholder">
      <Stack gap={8}>
        <PlaceholderLine width="100%" height={120} style={{ borderRadius: 16 }} />
        <PlaceholderLine width="60%" height={14} />
      </Stack>
    </Section>
  </>
)
