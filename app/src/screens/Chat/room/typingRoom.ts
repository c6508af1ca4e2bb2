/** A room as the typing signals name it. */
export const getTypingRoom = (discussionId: number) => `d-FR-${discussionId}`
