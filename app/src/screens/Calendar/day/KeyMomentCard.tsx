import { Collapsable } from "@/design/Collapsible"
import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { EditorialText } from "./EditorialText"

/** Something notable about a day in a child's life or in a pregnancy. */
export const KeyMomentCard = ({ title, content }: { title: string; content: string }) => (
  <Stack accent="sea" color="accentTertiary" radius="lg">
    <Collapsable
      mountOpened
      style={{ padding: 16 }}
      contentContainerStyle={{ paddingTop: 8, paddingHorizontal: 36 }}
      Header={
        <>
          <Icon name="info" accent="sea" color="accentPrimary" />
          <Text font="h4" grow>
            {title}
          </Text>
        </>
      }
    >
      <EditorialText content={content} />
    </Collapsable>
  </Stack>
)
