/** What there is to read of some details, in one line. The server says "-" for what a member hides or has not filled in. */
export const shown = (...details: string[]) => details.filter((detail) => detail && detail !== '-').join(' · ');
