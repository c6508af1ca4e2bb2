/*
 * Lays out a centred page that scrolls when its content is too long: a picture, a heading, free
 * content and up to two buttons. `ImageTemplateUI` does the layout, and `ImageTemplate` wraps it
 * for the common case where the content is one short text. The back button lies outside the
 * scrolling part, so it stays in place.
 */
import type { PropsWithChildren } from "react"
import { StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { Button, type ButtonProps } from "@/design/Button"
import { BackButton } from "@/design/bars/BackButton"
import { Icon, type IconProps } from "@/design/Icon/Icon"
import { Image, type ImageSource } from "@/design/Image"
import { useMarginBottom } from "@/design/ScreenFrame"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { DEVICE_CONSTANTS } from "@/design/tokens"

/**
 * Computed once when the module loads: a width of 400 gives 260.
 */
export const TEMPLATE_SIZE = DEVICE_CONSTANTS.WINDOW_WIDTH * 0.65

interface ImageTemplateUIProps extends PropsWithChildren {
  /**
   * Wins over `icon` if both are given. With neither, the page starts at the heading.
   */
  image?: ImageSource
  /** Shown instead of an image. */
  icon?: Pick<IconProps, "name" | "color">
  title?: string
  CTALabel?: string
  CTATestID?: string
  isCTALoading?: boolean
  onNext?: () => void
  /**
   * Spread after the ghost variant and the large size, so it can replace both.
   */
  secondaryButton?: ButtonProps
  /**
   * Not needed together with `onBackPress`, which shows the button by itself.
   */
  showBack?: boolean
  /** Called instead of going back. */
  onBackPress?: () => void
}

/** A whole screen with a picture, a text and what to do next. */
export const ImageTemplateUI = ({
  image,
  icon,
  title,
  children,
  CTALabel,
  CTATestID = "imageTemplateButton",
  isCTALoading,
  onNext,
  secondaryButton,
  showBack,
  onBackPress,
}: ImageTemplateUIProps) => {
  // Added to the padding of the content and to the position of the back button, so both clear the
  // status bar by 16.
  const { top } = useSafeAreaInsets()
  const bottom = useMarginBottom()
  return (
    <Stack style={styles.screen}>
      <Stack.Scroll
        gap={40}
        paddingHorizontal={32}
        paddingTop={top + 16}
        paddingBottom={bottom + 16}
        contentContainerStyle={styles.content}
      >
        {image ? (
          <Image source={image} alt="" size={TEMPLATE_SIZE} contentFit="contain" />
        ) : (
          icon && <Icon {...icon} size={TEMPLATE_SIZE} />
        )}
        <Stack gap={16}>
          <Text font="h2" align="center" role="heading">
            {title}
          </Text>
          {children}
        </Stack>
        <Stack gap={8}>
          <Button
            size="lg"
            testID={CTATestID}
            label={CTALabel}
            isLoading={isCTALoading}
            onPress={onNext}
          />
          {secondaryButton && <Button variant="ghost" size="lg" {...secondaryButton} />}
        </Stack>
      </Stack.Scroll>
      {(showBack || onBackPress) && (
        <Stack.Absolute top={top + 16} left={16}>
          <BackButton onPress={onBackPress} />
        </Stack.Absolute>
      )}
    </Stack>
  )
}

/**
 * `children` is left out because the description takes that place.
 */
interface ImageTemplateProps extends Omit<ImageTemplateUIProps, "children"> {
  description?: string
}

export const ImageTemplate = ({ description, ...props }: ImageTemplateProps) => (
  <ImageTemplateUI {...props}>
    {description ? (
      <Text font="bodySm" align="center">
        {description}
      </Text>
    ) : null}
  </ImageTemplateUI>
)

/**
 * `flexGrow` makes short content fill the screen, so that it can be centred vertically, and still
 * lets long content grow beyond it and scroll.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1, alignItems: "center", justifyContent: "center" },
})
