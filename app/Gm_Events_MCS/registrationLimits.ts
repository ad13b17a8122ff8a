export const longestName = 100;
export const longestEmail = 254;
export const longestMobileno = 30;
