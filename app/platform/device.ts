import { Device } from '@capacitor/device';

/** What the phone or the browser says about itself. */
interface DeviceInformation {
  Platform: string;
  Version: string;
  Uuid: string;
  Model: string;
  Manufacturer: string;
  IsVirtual: boolean;
  SerialNo: string;
}

let known: DeviceInformation = { Platform: '', Version: '', Uuid: '', Model: '', Manufacturer: '', IsVirtual: false, SerialNo: '' };

/** Empty until `readDeviceInformation` has finished, shortly after the start. */
export function deviceInformation(): DeviceInformation {
  return known;
}

export async function readDeviceInformation(): Promise<void> {
  const [device, { identifier }] = await Promise.all([Device.getInfo(), Device.getId()]);
  known = {
    Platform: device.platform,
    Version: device.osVersion,
    Uuid: identifier,
    Model: device.model,
    Manufacturer: device.manufacturer,
    IsVirtual: device.isVirtual,
    // Apps in the stores may no longer read the serial number.
    SerialNo: '',
  };
}

export const isAndroid = () => /android/i.test(known.Platform);
export const isIos = () => /ios/i.test(known.Platform);
