/** Only a browser lets its page go by accident. Answers how to stop asking. */
export const askBeforeLeaving = () => () => {}
