/*
 * Checks what ImageTemplate shows when its animation and picture fail, and how high a cover
 * becomes in windows of different heights. Plain texts take the place of both media, and a press
 * on one of them reports an error.
 */
import { fireEvent, render, screen } from "@testing-library/react-native"
import { Text } from "react-native"
import { SafeAreaInsetsContext } from "react-native-safe-area-context"
import type { AnimationProps, PictureProps } from "./components.tsx"
import { FormMobileProvider } from "./FormMobileProvider.tsx"
import { ImageTemplate } from "./ImageTemplate.tsx"

// A press makes the animation fail.
const components = {
  Image: ({ onError }: PictureProps) => <Text onPress={onError}>picture</Text>,
  LottieView: ({ onError }: AnimationProps) => <Text onPress={onError}>animation</Text>,
}
/**
 * Given by hand, so that the insets don't depend on a device.
 */
const EDGES = { top: 0, right: 0, bottom: 0, left: 0 }

const open = (height: number) =>
  render(
    <SafeAreaInsetsContext value={EDGES}>
      <FormMobileProvider components={components} forcedDimensions={{ width: 390, height }}>
        <ImageTemplate
          title="Breathe"
          image={{ uri: "still" }}
          lottie={{ uri: "moving" }}
          resizeMode="cover"
        />
      </FormMobileProvider>
    </SafeAreaInsetsContext>,
  )

test("a missing animation gives way to its picture, and that to the text", () => {
  open(844)
  // Each press calls onError, so the picture can be found only after the animation has failed.
  fireEvent.press(screen.getByText("animation"))
  fireEvent.press(screen.getByText("picture"))
  expect(screen.queryByText(/animation|picture/)).toBeNull()
  screen.getByText("Breathe")
})

// The expected heights are 60% of 670 and 67% of 700.
test.each([
  [670, 402],
  [700, 469],
])("a cover leaves room for the text in a window of %d points", (height, expected) => {
  open(height)
  // Searching the whole rendered tree as text finds the height without naming the element that has
  // it.
  expect(JSON.stringify(screen.toJSON())).toContain(`"height":${expected}`)
})
