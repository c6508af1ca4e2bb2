import { prepare } from "./preparation"
import { startTexts } from "./startTexts"
import { startStoreListeners } from "./storeListeners"

// The listeners also have to hear of the state that comes back from the device.
startStoreListeners()
void startTexts()

export { prepare }
