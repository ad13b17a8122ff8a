/** How the app identifies itself in requests that ask for the kind of client. */
export const clientKind = 'Mobile';
