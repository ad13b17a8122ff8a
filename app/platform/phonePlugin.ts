import { Capacitor, registerPlugin } from '@capacitor/core';

/** A plug-in of the phone's shell, or `undefined` where the shell has none or the app runs in a plain browser. */
export function phonePlugin<Plugin>(name: string): Plugin | undefined {
  return Capacitor.isPluginAvailable(name) ? registerPlugin<Plugin>(name) : undefined;
}

/** The answer of an operation that never raises. */
export interface PluginAnswer {
  IsSuccess: boolean;
  /** Empty when it succeeded. */
  ErrorMessage: string;
}

export const succeeded: PluginAnswer = { IsSuccess: true, ErrorMessage: '' };
export const failed = (error: unknown): PluginAnswer => ({ IsSuccess: false, ErrorMessage: error instanceof Error ? error.message : String(error) });
