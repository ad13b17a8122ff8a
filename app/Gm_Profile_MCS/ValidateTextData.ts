export const forms = {
  'e-mail address': /^[^\s@<>(),;:"\\]+@[^\s@<>(),;:"\\]+\.[^\s@<>(),;:"\\]+$/,
  'phone number': /^\d{4,15}$/,
  'some text': /\S/,
};

/** Checks what somebody typed before a form sends it. Blanks around it do not count. */
export function ValidateTextData(Text: string, Form: keyof typeof forms): { IsValid: boolean } {
  return { IsValid: forms[Form].test(Text.trim()) };
}
