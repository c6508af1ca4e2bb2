import type { StickyNavBarComponent } from "@/design/bars/ScrollingHeader/StickyNavBarComponent"

type Icons = Parameters<typeof StickyNavBarComponent>[0]["icons"]

/** White over the film, dark once the bar is white. */
export const BACK_ICON: Icons = {
  left: { name: "arrow_back_ios_new", color: "primaryInverse", secondaryColor: "primary" },
}
