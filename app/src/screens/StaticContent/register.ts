/*
 * Declares the parameters of the static content routes and registers how each screen is loaded.
 * Importing it is enough to do both.
 */
import type { ImageSource } from "@/design/Image"
import { ANONYMOUS_STACK, COMMON_SCREEN_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

declare module "@/navigation/routeParams" {
  interface RouteParams {
    [ANONYMOUS_STACK.STATIC_CONTENTS_SCREEN]: { slug: string }
    [COMMON_SCREEN_STACK.STATIC_CONTENTS_SCREEN]: { slug: string }
    [COMMON_SCREEN_STACK.CMS_INFO_SCREEN]: { slug: string; cover: ImageSource }
    [COMMON_SCREEN_STACK.INFO_SCREEN]: { title: string; content: string; cover: ImageSource }
  }
}

// The same page screen serves the anonymous and the common stack. Each import sits in a function,
// so a screen's module isn't requested until that function is called.
registerScreens({
  [ANONYMOUS_STACK.STATIC_CONTENTS_SCREEN]: () => import("./StaticContentsScreen"),
  [COMMON_SCREEN_STACK.STATIC_CONTENTS_SCREEN]: () => import("./StaticContentsScreen"),
  [COMMON_SCREEN_STACK.CMS_INFO_SCREEN]: () => import("./CMSInfoScreen"),
  [COMMON_SCREEN_STACK.INFO_SCREEN]: () => import("./InfoScreen"),
})
