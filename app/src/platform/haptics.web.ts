export const playImpact = () => {}

export const playSelection = () => {}
