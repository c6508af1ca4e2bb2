import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

registerScreens({ [COMMON_SCREEN_STACK.FOLDER_SCREEN]: () => import("./FolderScreen") })
