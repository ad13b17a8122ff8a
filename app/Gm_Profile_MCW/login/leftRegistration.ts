import type { Registration } from './validateRegistration';

const leftUnder = 'registration left for a provider';

/** Keeps what was typed for this tab until the form is open again: a provider's page may replace the app. */
export function leaveRegistration(typed: Registration): void {
  sessionStorage.setItem(leftUnder, JSON.stringify(typed));
}

export function leftRegistration(): Registration | undefined {
  return JSON.parse(sessionStorage.getItem(leftUnder) ?? 'null') ?? undefined;
}

export function forgetLeftRegistration(): void {
  sessionStorage.removeItem(leftUnder);
}
