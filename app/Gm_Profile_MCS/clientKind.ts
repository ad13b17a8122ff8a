/** What the app calls itself in the requests that ask for the kind of client. */
export const clientKind = 'Mobile';
