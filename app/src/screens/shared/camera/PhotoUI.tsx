/*
 * Shows a round picture, or a pictogram when there is no image, with a small button at its lower
 * right. The picture and the button share one `onPress` and one label, so pressing either does the
 * same, and the caller decides what opens.
 */
import { useTranslation } from "react-i18next"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"

import { IconButton } from "@/design/IconButton"
import { Image, type ImageSource } from "@/design/Image"
import { Pictogram } from "@/design/Pictogram/Pictogram"
import { Pressable } from "@/design/Pressable"
import { colorTokens } from "@/design/tokens"

type PhotoUIProps = { image?: ImageSource; onPress: () => void; style?: StyleProp<ViewStyle> }

/** A round photo with the button that changes it. */
export const PhotoUI = ({ image, onPress, style }: PhotoUIProps) => {
  const { t } = useTranslation()
  const label = t("CONSULTATIONS.ADD_CONSULTATION.ADD_PICTURE")
  return (
    <View style={style}>
      <Pressable
        testID="photo"
        aria-label={label}
        onPress={onPress}
        feedback="opacity"
        style={styles.badge}
      >
        {image ? (
          <Image source={image} contentFit="cover" style={styles.image} />
        ) : (
          <Pictogram name="ChildBadge" size={88} />
        )}
      </Pressable>
      <IconButton
        name="add_photo_alternate"
        variant="secondary"
        aria-label={label}
        onPress={onPress}
        style={styles.button}
      />
    </View>
  )
}

/**
 * The outer width, border included. With a border of 10 on each side, 108 - 20 leaves 88 for the
 * content, the size given to the pictogram, so change them together.
 */
const SIZE = 108

const styles = StyleSheet.create({
  badge: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    borderWidth: 10,
    borderColor: colorTokens.accent.lilac.tertiary,
    overflow: "hidden",
  },
  image: { flex: 1 },
  button: { position: "absolute", right: -2, bottom: 10 },
})
