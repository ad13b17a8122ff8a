import { askPhone } from './pluginAnswer';

export async function hasBiometrics(): Promise<boolean> {
  let isAvailable = false;
  await askPhone(1000, async () => {
    const { BiometricAuth } = await import('@aparajita/capacitor-biometric-auth');
    ({ isAvailable } = await BiometricAuth.checkBiometry());
  });
  return isAvailable;
}

const minute = 60_000;

/** Asks for a finger or a face. False when it is not the owner's, or when the owner gives up. */
export async function confirmOwner(reason: string): Promise<boolean> {
  const { IsSuccess } = await askPhone(minute, async () => {
    const { BiometricAuth } = await import('@aparajita/capacitor-biometric-auth');
    await BiometricAuth.authenticate({ reason });
  });
  return IsSuccess;
}
