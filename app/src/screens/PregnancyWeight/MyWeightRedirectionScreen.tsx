/*
 * Loads the weight list, then passes on to the form that getNextWeightScreen picks.
 */
import { useGetUserWeightList } from "@/api/userWeights"
import { TrackerRedirection } from "@/trackers/home/TrackerRedirection"
import { replaceByTool } from "@/trackers/openTool"

import { getNextWeightScreen } from "./navigation"

/** Loads the latest weight, from which the new one starts. */
const MyWeightRedirectionScreen = () => {
  const { data, isLoading } = useGetUserWeightList()
  // Until loading ends, and after a failure, data is undefined, which gives the plain add form.
  const { screen, params } = getNextWeightScreen(data)
  return <TrackerRedirection isReady={!isLoading} redirect={() => replaceByTool(screen, params)} />
}

export default MyWeightRedirectionScreen
