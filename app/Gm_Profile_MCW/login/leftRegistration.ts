import type { Registration } from './validateRegistration';

const leftUnder = 'registration left for a provider';

/** A provider's page may take the app's place, so this tab keeps what was typed until the form is open again. */
export function leaveRegistration(typed: Registration): void {
  sessionStorage.setItem(leftUnder, JSON.stringify(typed));
}

export function leftRegistration(): Registration | undefined {
  return JSON.parse(sessionStorage.getItem(leftUnder) ?? 'null') ?? undefined;
}

export function forgetLeftRegistration(): void {
  sessionStorage.removeItem(leftUnder);
}
