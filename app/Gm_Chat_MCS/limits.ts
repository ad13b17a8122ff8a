/** In characters. */
export const longestMessage = 10_000;

export const messagesPerPage = 30;
