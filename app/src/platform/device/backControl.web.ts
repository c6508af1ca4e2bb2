/** A browser goes back by itself. */
export const onBackPress = (_handler: () => boolean) => () => {}
