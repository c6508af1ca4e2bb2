import { registerRoot } from "@/platform/rootComponent"
import { HeadlessRoot } from "@/startup/entry"

registerRoot(HeadlessRoot)
