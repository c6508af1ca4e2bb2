/** Pages have no launch screen. */
export const keepLaunchScreen = async () => {}

export const hideLaunchScreen = () => {}
