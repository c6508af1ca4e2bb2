/*
 * Fixes which tabs the explorer offers, and their order.
 */
import type { ExploreTabId } from "@/content/explorer/TabBarExplorer"

export const EXPLORE_TABS: ExploreTabId[] = ["all", "read", "listen", "watch"]
