/** In characters. */
export const longestPost = 5000;
export const longestComment = 500;
