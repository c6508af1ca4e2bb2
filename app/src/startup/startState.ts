import { prepare } from "./preparation"
import { startTexts } from "./startTexts"
import { startStoreListeners } from "./storeListeners"

// Before the stored state is restored: the listeners have to see that, too.
startStoreListeners()
void startTexts()

export { prepare }
