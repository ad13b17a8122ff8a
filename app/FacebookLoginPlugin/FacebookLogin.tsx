import type { Connector } from '../Gm_Social_LIB/connector';

const Mark = () => (
  <svg viewBox="0 0 24 24" aria-hidden="true">
    <circle cx="12" cy="12" r="12" fill="#0866ff" />
    <path d="M13.4 23.9v-8.7h3l.6-3.6h-3.6V9.5c0-1.1.5-1.9 2-1.9H17V4.4c-.5-.1-1.5-.2-2.5-.2-2.9 0-4.7 1.7-4.7 4.7v2.7H6.7v3.6h3.1v8.7Z" fill="#ffffff" />
  </svg>
);

/** Always uses Facebook's web page. The account chooser on phones returns nothing signed, so the server couldn't trust it. */
export const FacebookLogin: Connector = {
  Provider: 'Facebook',
  Mark,
};
