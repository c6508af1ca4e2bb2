/*
 * Draws a scrolling page with an animation or picture, a title, a description and a footer of
 * buttons. ImageTemplate asks useMedia for the element to show, gets undefined if there is none,
 * and arranges the page around that result. With resizeMode "cover" the media fills a band at the
 * top, outside the padded column; otherwise it sits in the column above the texts. Props that
 * aren't picked out by name go on to the footer chosen by footerType.
 */
import type { StyleOverrides } from "@qel/theming"
import { type ReactNode, useState } from "react"
import { ScrollView, Text, View } from "react-native"
import type { PictureLayout } from "../engine/index.ts"
import { type AnimationProps, useComponents } from "./components.tsx"
import { type FooterProps, footers } from "./footers.tsx"
import { createStyles } from "./theme.tsx"

export interface ImageTemplateProps extends FooterProps, PictureLayout {
  title?: string
  description?: ReactNode
  image?: { uri: string }
  /** An animation in the picture's place: its address, or the animation itself. */
  lottie?: AnimationProps["source"]
  /** Replaces the picture at the top. */
  CoverComponent?: ReactNode
  customStyles?: StyleOverrides<ReturnType<typeof useStyles>>
}

type MediaProps = Pick<ImageTemplateProps, "image" | "lottie" | "loop" | "resizeMode">

/** The animation if it can be played, or else the picture, if there is one. */
const useMedia = ({ image, lottie, loop, resizeMode }: MediaProps) => {
  const { Image, LottieView } = useComponents()
  // Nothing sets a flag back, so a source that failed isn't tried again while the component stays
  // mounted.
  const [failed, setFailed] = useState({ lottie: false, image: false })
  const { media: style } = useStyles()
  // Makes the error handler for one source. The update starts from the current flags, so a picture
  // that fails after the animation leaves both true.
  const fail = (name: keyof typeof failed) => () =>
    setFailed(current => ({ ...current, [name]: true }))
  // An animation needs a player among the components, a source and no failure so far. When onError
  // fires, the new state renders again and control falls through to the picture below. This return
  // has to stay after the hooks, which must run in the same order on each render.
  if (LottieView && lottie && !failed.lottie)
    return (
      <LottieView
        source={lottie}
        resizeMode={resizeMode}
        autoPlay
        loop={loop}
        onError={fail("lottie")}
        style={style}
      />
    )
  // If the picture fails too, the result is undefined and the page is laid out as one without
  // media.
  return image && !failed.image ? (
    <Image source={image} resizeMode={resizeMode} onError={fail("image")} style={style} />
  ) : undefined
}

/** A picture with a text and one or two buttons under it. */
export const ImageTemplate = ({
  title,
  description,
  image,
  lottie,
  CoverComponent,
  resizeMode = "contain",
  loop = false,
  footerType = "buttons",
  customStyles,
  ...footer
}: ImageTemplateProps) => {
  const styles = useStyles(customStyles)
  const media = useMedia({ image, lottie, loop, resizeMode })
  // A footerType that has no entry in the table gets the plain buttons, so there is always a
  // component to render.
  const Footer = footers[footerType] ?? footers.buttons
  const isCover = resizeMode === "cover"
  // Outside cover mode the media is a square if a description follows, and otherwise takes the
  // free height. With neither cover nor media, the texts grow and centre themselves. A description
  // that isn't a string is rendered as it came, without a Text around it.
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      {isCover && (CoverComponent ?? (media && <View style={styles.cover}>{media}</View>))}
      <View style={styles.column}>
        {!isCover && media && (
          <View style={description ? styles.square : styles.freeHeight}>{media}</View>
        )}
        <View
          style={[isCover ? styles.coverTexts : styles.texts, !isCover && !media && styles.alone]}
        >
          {typeof title === "string" && (
            <Text role="heading" style={isCover ? styles.coverTitle : styles.title}>
              {title}
            </Text>
          )}
          {typeof description === "string" ? (
            <Text style={isCover ? styles.coverDescription : styles.description}>
              {description}
            </Text>
          ) : (
            description
          )}
        </View>
        <Footer {...footer} />
      </View>
    </ScrollView>
  )
}

/**
 * At exactly this height the cover still takes the smaller share.
 */
const SMALL_HEIGHT = 670

/**
 * The cover follows the height: 844 gives 844 × 0.67 = 565.48, rounded to 565, while 600 gives
 * 360.
 */
const useStyles = createStyles(
  ({ fonts, content, surface, accent, spacing, borderRadius }, { height }) => {
    const text = { color: content.primary }
    return {
      page: { flexGrow: 1, backgroundColor: surface.background },
      content: { flexGrow: 1 },
      media: { width: "100%", height: "100%" },
      cover: {
        width: "100%",
        height: Math.round(height * (height > SMALL_HEIGHT ? 0.67 : 0.6)),
        overflow: "hidden",
        // Shown until the picture has loaded.
        backgroundColor: accent.tertiary,
        borderBottomLeftRadius: borderRadius.xl,
        borderBottomRightRadius: borderRadius.xl,
      },
      column: { flexGrow: 1, alignItems: "center", padding: spacing.md, gap: spacing.md },
      square: { width: "100%", aspectRatio: 1 },
      freeHeight: { width: "100%", flexGrow: 1, flexBasis: 240 },
      texts: { width: "100%", gap: spacing.md },
      alone: { flexGrow: 1, justifyContent: "center" },
      coverTexts: { width: "100%", flexGrow: 1, gap: spacing.sm },
      title: { ...fonts.h2, ...text, textAlign: "center" },
      coverTitle: { ...fonts.xlBold, ...text },
      description: { ...fonts.sm, ...text, textAlign: "center" },
      coverDescription: { ...fonts.md, ...text },
    }
  },
)
