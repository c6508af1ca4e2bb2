export { registerRootComponent } from "expo"
