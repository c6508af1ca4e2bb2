/*
 * Shows the picture components: animation, images, avatars, tags, gradients, chips and tabs. The
 * image and the animation are built in the code as constants, so these samples load no asset file.
 * Pictures lays the sections out and keeps no state; the selected chip and tab live in Choices.
 */
import { useState } from "react"
import { StyleSheet } from "react-native"
import { Avatar } from "@/design/Avatar"
import { type TabName, TabUI, tabStyles } from "@/design/bars/TabItems"
import { Card } from "@/design/Card"
import { ChipList } from "@/design/ChipList"
import { Gradient } from "@/design/Gradient"
import { Image } from "@/design/Image"
import { LottieView } from "@/design/LottieView"
import { MoreInfo } from "@/design/MoreInfo"
import { Stack } from "@/design/Stack"
import { Tag } from "@/design/Tag"
import { Text } from "@/design/Text"
import { Section } from "../Section"

/**
 * The SVG must be percent-encoded, since a bare # in its colours would start a URL fragment and
 * cut the picture off. It is 200 by 100, twice as wide as high, so the fit modes differ in a
 * square of 100: "cover" crops the sides, "contain" draws it 100 by 50, and "fill" squeezes the
 * circle into an ellipse.
 */
const PICTURE = `data:image/svg+xml,${encodeURIComponent(
  `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="100"><rect width="200" height="100" fill="#DDCAFC"/><circle cx="100" cy="50" r="40" fill="#EFA962"/></svg>`,
)}`

const AVATAR_SIZES = ["xxs", "xs", "sm", "md", "lg", "xl", "xxl"] as const
const TABS: TabName[] = ["homeTab", "chatTab", "journalingTab", "exploreTab"]
/**
 * The id is the position in the list, from 0 for "Everyone" to 4 for "The next one". Choices
 * starts with child 0, which therefore selects the first chip.
 */
const CHILDREN = ["Everyone", "Camille", "Maximilian", "Zoé", "The next one"].map((label, id) => ({
  id,
  label,
}))

const Choices = () => {
  // Holds the name of the active tab, not its index; a TabUI is active when its own name equals
  // it.
  const [tab, setTab] = useState<TabName>("homeTab")
  const [child, setChild] = useState(0)
  return (
    <Stack gap={16}>
      <ChipList
        data={CHILDREN}
        selectedItemId={child}
        onSelectedChange={({ id }) => setChild(id)}
      />
      <Stack style={tabStyles.container}>
        <Stack style={tabStyles.border} />
        {TABS.map(name => (
          <TabUI
            key={name}
            tabName={name}
            onTabPress={setTab}
            isActive={name === tab}
            unseenCount={2}
          />
        ))}
      </Stack>
    </Stack>
  )
}

/** A ball that jumps, in the format of the animations. */
const still = (k: unknown) => ({ a: 0, k })
/**
 * Pairs of frame and height become keyframes with x fixed at 50. Since y grows downwards, the ball
 * rises from 70 to 25 at frame 15 and is back at 70 at frame 30. First and last positions are
 * equal, so the loop has no visible jump.
 */
const JUMP = [
  [0, 70],
  [15, 25],
  [30, 70],
].map(([t, y]) => ({ t, s: [50, y], i: { x: 0.5, y: 0.5 }, o: { x: 0.5, y: 0.5 } }))
/**
 * At 30 frames a second, the 30 frames last one second. Values wrapped by still have a: 0, meaning
 * constant; the position alone has a: 1 and takes the keyframes. The ball is 40 wide, so its
 * centre heights of 25 and 70 keep it between 5 and 90 on the canvas of 100.
 */
const ANIMATION = {
  ...{ v: "5.7.0", fr: 30, ip: 0, op: 30, w: 100, h: 100, assets: [] },
  layers: [
    {
      ...{ ty: 4, ip: 0, op: 30, st: 0 },
      ks: {
        o: still(100),
        r: still(0),
        a: still([0, 0]),
        p: { a: 1, k: JUMP },
        s: still([100, 100]),
      },
      shapes: [
        { ty: "el", p: still([0, 0]), s: still([40, 40]) },
        { ty: "fl", c: still([0.67, 0.55, 0.88, 1]), o: still(100) },
      ],
    },
  ],
}

/**
 * In the gradient card the linear gradient comes before the row, so the text is painted over it.
 * The radial one fades to the same colour at opacity 0 instead of to another colour.
 */
export const Pictures = () => (
  <>
    <Section title="LottieView">
      <LottieView source={ANIMATION} autoPlay loop style={{ width: 100, height: 100 }} />
    </Section>
    <Section title="Image">
      <Stack.Row gap={8}>
        <Image source={PICTURE} size={100} contentFit="cover" />
        <Image source={PICTURE} size={100} contentFit="contain" />
        <Image source={PICTURE} aspectRatio={1} contentFit="fill" style={{ width: 100 }} />
      </Stack.Row>
    </Section>
    <Section title="Avatar">
      <Stack.Row gap={8} wrap align="center">
        {AVATAR_SIZES.map(size => (
          <Avatar key={size} size={size} fallback="initials" initials="C" color="accentTertiary" />
        ))}
        <Avatar size="xl" fallback="placeholder" />
        <Avatar size="xl" picture={PICTURE} />
      </Stack.Row>
    </Section>
    <Section title="Tag">
      <Stack.Row gap={8} wrap align="center">
        <Tag label="Lilac" />
        <Tag label="Sea" accent="sea" leftComponent={{ type: "icon", name: "check" }} />
        <Tag label="Small" size="sm" accent="mandarin" />
        <Tag label="Muted" muted />
        <Tag label="Camille" leftComponent={{ type: "avatar", size: "lg" }} />
      </Stack.Row>
    </Section>
    <Section title="Gradient">
      <Card height={80} accentScope="sea">
        <Gradient.Linear orientation="horizontal" style={StyleSheet.absoluteFill}>
          <Gradient.Stop offset={0} color="accentPrimary" />
          <Gradient.Stop offset={1} color="accentSecondary" />
        </Gradient.Linear>
        <Stack.Row padding={16} align="center">
          <Text font="h3" grow color="primaryInverse">
            Linear
          </Text>
          <MoreInfo onPress={() => undefined} accessibilityLabel="More about gradients" />
        </Stack.Row>
      </Card>
      <Gradient.Radial height={80}>
        <Gradient.Stop offset={0} color="accentPrimary" />
        <Gradient.Stop offset={1} color="accentPrimary" opacity={0} />
      </Gradient.Radial>
    </Section>
    <Section title="Chips and tabs">
      <Choices />
    </Section>
  </>
)
