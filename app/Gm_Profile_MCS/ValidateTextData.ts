export const forms = {
  'e-mail address': /^[^\s@<>(),;:"\\]+@[^\s@<>(),;:"\\]+\.[^\s@<>(),;:"\\]+$/,
  'phone number': /^\d{4,15}$/,
  'some text': /\S/,
};

/** Checks a typed text before the form is sent. Spaces around it are ignored. */
export function ValidateTextData(Text: string, Form: keyof typeof forms): { IsValid: boolean } {
  return { IsValid: forms[Form].test(Text.trim()) };
}
