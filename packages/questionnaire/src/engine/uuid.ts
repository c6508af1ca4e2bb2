/**
 * A random UUID of version 4. Not for secrets: it only has to differ from the ids of other answers.
 */
export const createUuid = () =>
  "xxxxxxxx-xxxx-4xxx-Nxxx-xxxxxxxxxxxx".replace(/[xN]/g, letter => {
    const digit = Math.floor(Math.random() * 16)
    return (letter === "N" ? 8 + (digit % 4) : digit).toString(16)
  })
