import { ANONYMOUS_STACK, COMMON_SCREEN_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

registerScreens({
  [ANONYMOUS_STACK.STATIC_CONTENTS_SCREEN]: () => import("./StaticContentsScreen"),
  [COMMON_SCREEN_STACK.STATIC_CONTENTS_SCREEN]: () => import("./StaticContentsScreen"),
  [COMMON_SCREEN_STACK.CMS_INFO_SCREEN]: () => import("./CMSInfoScreen"),
  [COMMON_SCREEN_STACK.INFO_SCREEN]: () => import("./InfoScreen"),
})
