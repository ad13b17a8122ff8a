import { phonePlugin } from './phonePlugin';

interface BiometricsPlugin {
  checkBiometry(): Promise<{ isAvailable: boolean }>;
  authenticate(options: { reason: string }): Promise<void>;
}

const plugin = phonePlugin<BiometricsPlugin>('BiometricAuth');

export async function hasBiometrics(): Promise<boolean> {
  return (await plugin?.checkBiometry().catch(() => undefined))?.isAvailable ?? false;
}

/** Asks for a finger or a face. False when it is not the owner's, or when the owner gives up. */
export async function confirmOwner(reason: string): Promise<boolean> {
  if (!plugin) return false;
  return plugin.authenticate({ reason }).then(
    () => true,
    () => false,
  );
}
