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

/** Asks for a fingerprint or a face. False if it isn't the owner's, or if the owner cancels. */
export async function confirmOwner(reason: string): Promise<boolean> {
  const { IsSuccess } = await askPhone(minute, async () => {
    const { BiometricAuth } = await import('@aparajita/capacitor-biometric-auth');
    await BiometricAuth.authenticate({ reason });
  });
  return IsSuccess;
}
