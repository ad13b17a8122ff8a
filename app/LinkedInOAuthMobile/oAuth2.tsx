import type { Connector } from '../Gm_Social_LIB/connector';

const Mark = () => (
  <svg viewBox="0 0 24 24" aria-hidden="true">
    <rect width="24" height="24" rx="4" fill="#0a66c2" />
    <g fill="#ffffff">
      <circle cx="6.6" cy="6.3" r="1.9" />
      <rect x="5" y="9.5" width="3.2" height="9.5" />
      <path d="M10.3 9.5h3.1v1.3c.6-1 1.7-1.6 3-1.6 2.6 0 3.4 1.7 3.4 4.2V19h-3.2v-4.9c0-1.3-.4-2.1-1.5-2.1-1.2 0-1.6.9-1.6 2.2V19h-3.2Z" />
    </g>
  </svg>
);

export const oAuth2: Connector = {
  Provider: 'LinkedIn',
  Mark,
};
