/** In characters. */
export const longestSummary = 2000;
export const longestPhone = 30;
export const mostDocuments = 5;
