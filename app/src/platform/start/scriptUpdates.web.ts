/** A page brings its script along. */
export const canUpdateScript = false

export const checkForUpdate = async () => false

export const fetchUpdate = async () => false

export const applyUpdate = async () => {}
