/** A page always loads its newest script. */
export const canUpdateScript = false

export const checkForUpdate = async () => false

export const fetchUpdate = async () => false

export const applyUpdate = async () => {}
