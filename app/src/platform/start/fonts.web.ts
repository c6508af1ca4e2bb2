import { FONT_FACES } from "./fontFaces"

// The browser loads a face when a text first needs it, and meanwhile shows its own.
for (const [name, address] of Object.entries(FONT_FACES))
  document.fonts.add(new FontFace(name, `url(${address})`, { display: "swap" }))

export const useAppFonts = () => true
