/** Whether a typed text occurs anywhere in one of the fields, whatever the case. A phone's keyboard ends its suggestions with a space, which says nothing. */
export function occursIn(typed: string, ...fields: string[]): boolean {
  const sought = typed.trimEnd().toLowerCase();
  return fields.some((field) => field.toLowerCase().includes(sought));
}
