/** A page is simply there: nothing covers it and nothing has to be taken over. */
export const keepLaunchScreen = async () => {}

export const hideLaunchScreen = () => {}
