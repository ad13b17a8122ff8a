/** In bytes: enough for the width of a phone. */
export const largestPicture = 200 * 1024;
