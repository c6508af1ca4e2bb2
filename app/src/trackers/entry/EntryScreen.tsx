/*
 * Frames an entry form and lets a footer nested anywhere in it supply the buttons for a sheet
 * outside the scrolling content. The screen keeps the buttons in its state and hands its setter
 * down through a context; the footer draws nothing itself and passes its children up in layout
 * effects.
 */
import {
  createContext,
  type PropsWithChildren,
  type ReactNode,
  useContext,
  useLayoutEffect,
  useState,
} from "react"
import { StyleSheet } from "react-native"
import { NavBar, type NavBarProps } from "@/design/bars/NavBar"
import { KeyboardAvoidingSafeScrollView } from "@/design/KeyboardAvoidingSafeScrollView"
import { FixedActionSheet } from "@/design/overlays/FixedActionSheet"

/**
 * Holds the setter, not the buttons. Its identity is stable, so new buttons don't render the
 * context's readers again. Outside an `EntryScreen` the default drops the buttons.
 */
const FooterSlot = createContext<(buttons: ReactNode) => void>(() => {})

type EntryScreenProps = PropsWithChildren<
  Pick<NavBarProps, "title" | "noIcon" | "onBackPress" | "RightComponent">
>

/** The frame of every screen that adds or edits an entry. */
export const EntryScreen = ({ children, ...navBar }: EntryScreenProps) => {
  const [buttons, setButtons] = useState<ReactNode>()
  return (
    <FooterSlot value={setButtons}>
      <KeyboardAvoidingSafeScrollView edges={["top"]} style={styles.page}>
        <NavBar {...navBar} />
        {children}
      </KeyboardAvoidingSafeScrollView>
      {buttons && <FixedActionSheet enabled={false}>{buttons}</FixedActionSheet>}
    </FooterSlot>
  )
}

/**
 * Buttons at the bottom of the surrounding `EntryScreen`. They can be rendered anywhere inside it.
 */
export const EntryFooter = ({ children }: PropsWithChildren) => {
  const setButtons = useContext(FooterSlot)
  useLayoutEffect(() => setButtons(children), [setButtons, children])
  // Kept apart from the effect above, so that the sheet is emptied when the footer goes and not at
  // each change of its buttons.
  useLayoutEffect(() => () => setButtons(null), [setButtons])
  return null
}

const styles = StyleSheet.create({ page: { padding: 16, gap: 24 } })
