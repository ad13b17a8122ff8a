import { store } from '../../runtime/store';

const refusal = store('');

/** Why the server refused a form; the empty text while nothing is refused. */
export const useRefusal = refusal.use;

/** The sentence stays until the member changes something or tries again. */
export const showRefusal = refusal.set;
export const closeRefusal = () => refusal.set('');
