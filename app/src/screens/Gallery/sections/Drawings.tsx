/*
 * Displays the drawn assets: custom icons, pictograms, symbols and linear gradients. The first
 * three are listed from the keys of their registries, so new entries show up by themselves. Icons
 * and pictograms carry their names as captions, while symbols are shown bare.
 */
import { Icon, type IconName } from "@/design/Icon/Icon"
import { lateIcons } from "@/design/Icon/lateIcons"
import { symbols } from "@/design/Icon/symbols"
import { LinearGradient } from "@/design/LinearGradient"
import { Pictogram, type PictogramName } from "@/design/Pictogram/Pictogram"
import { pictograms } from "@/design/Pictogram/pictograms"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { accentColors } from "@/design/tokens"
import { Section } from "../Section"

const { custom } = lateIcons

/**
 * Black from fully transparent to 80% opaque. The four gradients share it, so they differ only in
 * direction and inversion.
 */
const FADE = [
  { offset: "0%", stopColor: "#000000", stopOpacity: "0" },
  { offset: "100%", stopColor: "#000000", stopOpacity: "0.8" },
]

/**
 * Held to one line, so a long name cannot make its cell taller than the others in the row.
 */
const Caption = ({ children }: { children: string }) => (
  <Text font="bodyXs" align="center" numberOfLines={1}>
    {children}
  </Text>
)

/**
 * Custom icons with a grid above 24 are drawn at 72 and the rest at 32, both within the 76 wide
 * cell. Pictograms take the first three accents in turn: indexes 0, 3 and 6 share one. The two
 * symbol sets are merged into one object first, so a name found in both is drawn once and the keys
 * stay unique.
 */
export const Drawings = () => (
  <>
    <Section title="Own icons">
      <Stack.Row wrap gap={12}>
        {(Object.keys(custom) as (keyof typeof custom)[]).map(name => (
          <Stack key={name} width={76} align="center" gap={4}>
            <Icon name={`custom:${name}`} size={custom[name].grid > 24 ? 72 : 32} />
            <Caption>{name}</Caption>
          </Stack>
        ))}
      </Stack.Row>
    </Section>
    <Section title="Pictograms">
      <Stack.Row wrap gap={12}>
        {(Object.keys(pictograms) as PictogramName[]).map((name, index) => (
          <Stack key={name} width={76} align="center" gap={4}>
            <Pictogram name={name} size={56} accent={accentColors[index % 3]} />
            <Caption>{name}</Caption>
          </Stack>
        ))}
      </Stack.Row>
    </Section>
    <Section title="Symbols">
      <Stack.Row wrap gap={8}>
        {(Object.keys({ ...symbols, ...lateIcons.symbols }) as IconName[]).map(name => (
          <Icon key={name} name={name} size={24} />
        ))}
      </Stack.Row>
    </Section>
    <Section title="Linear gradients">
      <Stack.Row gap={8}>
        <LinearGradient config={FADE} width={80} height={80} />
        <LinearGradient config={FADE} width={80} height={80} horizontal />
        <LinearGradient config={FADE} width={80} height={80} diagonal />
        <LinearGradient config={FADE} width={80} height={80} diagonal inverted />
      </Stack.Row>
    </Section>
  </>
)
