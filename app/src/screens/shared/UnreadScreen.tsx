import { getReadState, type Reading } from "@/design/Loaded"

import { LoaderWithStatusComponent } from "./LoaderWithStatusComponent"

/** Shown in place of a screen until its data are loaded. */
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
