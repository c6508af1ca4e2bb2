import { registerRoot } from "@/startup/registerRoot"

registerRoot()
