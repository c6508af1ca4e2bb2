import { getReadState, type Reading } from "@/design/Loaded"

import { LoaderWithStatusComponent } from "./LoaderWithStatusComponent"

/** Stands in for a screen until what it shows has been read. */
export const UnreadScreen = ({ reading }: { reading: Reading }) => {
  const isLoading = getReadState(reading) === "loading"
  return (
    <LoaderWithStatusComponent
      isLoading={isLoading}
      isError={!isLoading}
      onRetry={reading.refetch}
    />
  )
}
