/*
 * Lays out the design tokens: surface and content colours, accents, radii and fonts. Nearly
 * everything is read from the token objects by key, so a token added there appears here without a
 * change. The accent palettes are the exception in how they get their values: they take them from
 * the scope they are rendered in, not from props.
 */
import { useAccentColor } from "@/design/colors"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { accentColors, borderRadius, colorTokens, type FontName, fontTokens } from "@/design/tokens"
import { Section } from "../Section"

/**
 * The colour goes through style because it is a raw value, not the name of a token.
 */
const Swatch = ({ name, value }: { name: string; value: string }) => (
  <Stack width={76} gap={4}>
    <Stack
      height={40}
      radius="md"
      style={{ backgroundColor: value }}
      borderWidth={1}
      borderColor="subtle"
    />
    <Text font="bodyXs">{name}</Text>
  </Stack>
)

/**
 * Takes no props, so the hook is what makes each palette differ. It must be called in a component
 * below the Stack that sets accentScope, which is why this is not inlined in the loop.
 */
const Palette = () => {
  const accent = useAccentColor()
  return (
    <Stack.Row gap={4}>
      {Object.entries(colorTokens.accent[accent]).map(([role, value]) => (
        <Stack key={role} grow height={32} radius="sm" style={{ backgroundColor: value }} />
      ))}
    </Stack.Row>
  )
}

/**
 * Object.keys returns plain strings, hence the casts for radii and fonts; they hold because the
 * keys come from those same objects.
 */
export const Colors = () => (
  <>
    <Section title="Surfaces">
      <Stack.Row wrap gap={12}>
        {Object.entries(colorTokens.surface).map(([name, value]) => (
          <Swatch key={name} name={name} value={value} />
        ))}
      </Stack.Row>
    </Section>
    <Section title="Content">
      <Stack.Row wrap gap={12}>
        {Object.entries(colorTokens.content).map(([name, value]) => (
          <Swatch key={name} name={name} value={value} />
        ))}
      </Stack.Row>
    </Section>
    <Section title="Accents">
      {accentColors.map(accent => (
        <Stack key={accent} accentScope={accent}>
          <Palette />
        </Stack>
      ))}
    </Section>
    <Section title="Radii">
      <Stack.Row gap={8}>
        {Object.keys(borderRadius).map(name => (
          <Stack
            key={name}
            grow
            height={40}
            color="accentSecondary"
            radius={name as keyof typeof borderRadius}
          />
        ))}
      </Stack.Row>
    </Section>
    <Section title="Texts">
      {Object.keys(fontTokens).map(name => (
        <Text key={name} font={name as FontName}>
          {name} Émilie 0123
        </Text>
      ))}
    </Section>
  </>
)
