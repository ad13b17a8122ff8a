import { store } from '../../runtime/store';

/** What the server said about a form. */
interface FormMessage {
  kind: 'error' | 'success';
  message: string;
}

const shown = store<FormMessage | undefined>(undefined);

export const useFormMessage = shown.use;

/** Shows the sentence until the member changes something, tries again or leaves the form. */
export const showFormMessage = (kind: FormMessage['kind'], message: string) => shown.set({ kind, message });
export const closeFormMessage = () => shown.set(undefined);
