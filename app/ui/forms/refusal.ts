import { store } from '../../runtime/store';

const refusal = store('');

/** Why the server refused the form; empty if it didn't. */
export const useRefusal = refusal.use;

/** Shows the sentence until the member changes something or tries again. */
export const showRefusal = refusal.set;
export const closeRefusal = () => refusal.set('');
