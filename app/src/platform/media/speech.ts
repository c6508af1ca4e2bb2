/**
 * Phones read nothing aloud yet: that takes the package expo-speech, whose `getAvailableVoicesAsync`,
 * `speak` and `stop` these three stand for.
 */
export const hasVoice = async (_language: string): Promise<boolean> => false

/** Reads a text aloud; ends when it is read, and fails when it is interrupted. */
export const speak = async (_text: string, _language: string): Promise<void> => {
  throw new Error("This phone has no voice")
}

export const stopSpeaking = () => {}
