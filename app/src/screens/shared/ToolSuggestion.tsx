import { useTranslation } from "react-i18next"

import { Card, type CardProps } from "@/design/Card"
import { Pictogram } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import type { Shortcut, Tool } from "@/navigation/toolRegistry"

const WIDTH = 64

type ToolSuggestionProps = Omit<CardProps, "children"> & {
  tool: Tool
  /** When the tile stands for one thing that the tool tracks. */
  shortcut?: Pick<Shortcut<never>, "pictogram" | "name">
}

/** Offers a tool as a small tile. Its host says where a press leads. */
export const ToolSuggestion = ({ tool, shortcut, ...card }: ToolSuggestionProps) => {
  const { t } = useTranslation()
  const name = t(shortcut?.name ?? tool.name)
  return (
    <Card
      minWidth={WIDTH}
      minHeight={WIDTH}
      radius="md"
      borderWidth={2}
      borderColor="primaryInverse"
      aria-label={name}
      {...card}
    >
      <Stack grow color="accentTertiary" align="center" justify="center">
        <Pictogram name={shortcut?.pictogram ?? tool.pictogram} />
      </Stack>
      <Stack paddingVertical={4} paddingHorizontal={4}>
        <Text font="bodyXsBold" align="center" numberOfLines={1} adjustsFontSizeToFit>
          {name}
        </Text>
      </Stack>
    </Card>
  )
}

ToolSuggestion.width = WIDTH
