/*
 * Lets the user pick the baby's skin tone from a sheet that opens from a round button in the
 * current tone. The choice goes into the store and is read back from there, so the button follows
 * the store and not a local copy. The 3D view reads the same value when it starts a scene.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { BottomSheet } from "@/design/overlays/BottomSheet"
import { Pressable, type PressableProps } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { useAppDispatch, useAppSelector } from "@/store/hooks"
import { SkinColor, skinColorCreators } from "@/store/slices/skinColor"

/**
 * Needs a colour for each member of SkinColor, because the sheet lists them all and looks each one
 * up here.
 */
export const skinColorsMapping = {
  [SkinColor.LIGHT_SKIN]: "#F5DDC0",
  [SkinColor.MEDIUM_LIGHT_SKIN]: "#DABC9A",
  [SkinColor.MEDIUM_SKIN]: "#B8916E",
  [SkinColor.MEDIUM_DARK_SKIN]: "#936644",
  [SkinColor.DARK_SKIN]: "#80553F",
} as const

/**
 * With 4 added on each side, the 40 wide circle reacts to touches over 48. The spread comes last,
 * so a caller can override these defaults.
 */
const RoundButton = (props: PressableProps) => (
  <Pressable width={40} height={40} radius="round" hitSlop={4} {...props} />
)

/** The tone of the baby's skin, and the sheet on which it is chosen. */
export const SkinColorSelector = () => {
  const { t } = useTranslation()
  const dispatch = useAppDispatch()
  const selected = useAppSelector(state => state.skinColor.skinColor)
  const [isOpen, setIsOpen] = useState(false)
  // Closes the sheet at once, without waiting for the picture of the new tone to load.
  const choose = (tone: SkinColor) => {
    dispatch(skinColorCreators.setColor(tone))
    setIsOpen(false)
  }
  return (
    <>
      <RoundButton
        color={skinColorsMapping[selected]}
        aria-label={t("BABY_3D.SKIN_COLOR.TITLE")}
        style={{ borderWidth: 2, borderColor: "white" }}
        onPress={() => setIsOpen(true)}
      />
      <BottomSheet isVisible={isOpen} onClose={() => setIsOpen(false)}>
        <Stack gap={24} paddingHorizontal={24} paddingBottom={32}>
          <Text font="h2" align="center">
            {t("BABY_3D.SKIN_COLOR.EDIT")}
          </Text>
          <Stack direction="row" justify="space-evenly">
            {Object.values(SkinColor).map(tone => (
              <RoundButton
                key={tone}
                color={skinColorsMapping[tone]}
                aria-label={t(`BABY_3D.SKIN_COLOR.${tone}`)}
                aria-selected={tone === selected}
                onPress={() => choose(tone)}
              />
            ))}
          </Stack>
        </Stack>
      </BottomSheet>
    </>
  )
}
