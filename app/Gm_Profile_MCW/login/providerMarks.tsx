export const AppleMark = () => (
  <svg viewBox="0 0 24 24" aria-hidden="true" fill="currentColor">
    <path d="M15.8 1.5c.2 2.2-1.7 4.4-4 4.4-.3-2.2 1.8-4.3 4-4.4Z" />
    <path d="M12 7.6c1.1 0 2.2-1 4-1 1.6 0 3.1.9 4 2.2-3.4 2-2.9 6.7.6 8.1-.9 2.4-2.7 5.3-4.7 5.3-1.4 0-2-.9-3.7-.9s-2.4.9-3.7.9C5.7 22.2 3 17.3 3 13.2c0-4 2.5-6.6 5.2-6.6 1.7 0 2.8 1 3.8 1Z" />
  </svg>
);

export const LinkedInMark = () => (
  <svg viewBox="0 0 24 24" aria-hidden="true">
    <rect width="24" height="24" rx="4" fill="#0a66c2" />
    <g fill="#ffffff">
      <circle cx="6.6" cy="6.3" r="1.9" />
      <rect x="5" y="9.5" width="3.2" height="9.5" />
      <path d="M10.3 9.5h3.1v1.3c.6-1 1.7-1.6 3-1.6 2.6 0 3.4 1.7 3.4 4.2V19h-3.2v-4.9c0-1.3-.4-2.1-1.5-2.1-1.2 0-1.6.9-1.6 2.2V19h-3.2Z" />
    </g>
  </svg>
);

export const FacebookMark = () => (
  <svg viewBox="0 0 24 24" aria-hidden="true">
    <circle cx="12" cy="12" r="12" fill="#0866ff" />
    <path d="M13.4 23.9v-8.7h3l.6-3.6h-3.6V9.5c0-1.1.5-1.9 2-1.9H17V4.4c-.5-.1-1.5-.2-2.5-.2-2.9 0-4.7 1.7-4.7 4.7v2.7H6.7v3.6h3.1v8.7Z" fill="#ffffff" />
  </svg>
);

/** Quarters of a ring, with a bar to its middle. */
export const GoogleMark = () => (
  <svg viewBox="0 0 24 24" aria-hidden="true" fill="none" strokeWidth="4.4">
    <path d="M18.3 5.7A8.9 8.9 0 0 0 4.3 7.5" stroke="#ea4335" />
    <path d="M4.3 7.5a8.9 8.9 0 0 0 0 9" stroke="#fbbc05" />
    <path d="M4.3 16.5a8.9 8.9 0 0 0 13.4 2.3" stroke="#34a853" />
    <path d="M17.7 18.8a8.9 8.9 0 0 0 3.2-6.8H12" stroke="#4285f4" />
  </svg>
);
