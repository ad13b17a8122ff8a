const separator = ', ';

/** Subjects are sent as one text, separated by commas. No subject has a comma in its name. */
export const subjectsToText = (names: string[]) => names.join(separator);
export const subjectsIn = (EXPERTISE: string) => EXPERTISE.split(separator).filter(Boolean);
