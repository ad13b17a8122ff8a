/** In characters. */
export const longestGroupName = 80;
export const longestGroupDescription = 2000;
