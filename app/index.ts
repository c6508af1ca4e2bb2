import "@/startup/entry"
