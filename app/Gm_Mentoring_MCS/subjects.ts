const separator = ', ';

/** Subjects travel in one text, and no name of a subject has a comma. */
export const subjectsToText = (names: string[]) => names.join(separator);
export const subjectsIn = (EXPERTISE: string) => EXPERTISE.split(separator).filter(Boolean);
