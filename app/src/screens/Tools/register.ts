import { lazy } from "react"

import { registerToolRows } from "@/content/features/registry"

const row = (id: "child-feed" | "child-sleep" | "user-contraction") =>
  lazy(async () => ({ default: (await import("./rowWidgets")).unfilteredRowWidgets[id] }))

registerToolRows({
  "child-feed": row("child-feed"),
  "child-sleep": row("child-sleep"),
  "user-contraction": row("user-contraction"),
})
