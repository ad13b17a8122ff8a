import { Capacitor } from '@capacitor/core';

/** The result of an operation that never throws. */
export interface PluginAnswer {
  IsSuccess: boolean;
  /** Empty if it succeeded. */
  ErrorMessage: string;
}

export const succeeded: PluginAnswer = { IsSuccess: true, ErrorMessage: '' };
export const failed = (error: unknown): PluginAnswer => ({ IsSuccess: false, ErrorMessage: error instanceof Error ? error.message : String(error) });

/** Asks the phone's shell for something that browsers can't do, and waits at most `patience` milliseconds. */
export async function askPhone(patience: number, work: () => Promise<unknown>): Promise<PluginAnswer> {
  if (!Capacitor.isNativePlatform()) return failed('A browser cannot do this');
  const patienceOver = new Promise<PluginAnswer>((resolve) => setTimeout(resolve, patience, failed('The phone did not answer in time')));
  return Promise.race([work().then(() => succeeded, failed), patienceOver]);
}
