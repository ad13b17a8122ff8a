import { boolean, integer, mandatory, record, text } from './record';

// What the phone's interfaces answer and take.

export const Device = record('Device', {
  IsAvailable: boolean,
  Platform: text,
  Version: text,
  Uuid: text,
  Bridge: text,
  Model: text,
  Manufacturer: text,
  IsVirtual: boolean,
  SerialNo: text,
});
export const PhoneError = record('Error', { ErrorCode: text, ErrorMessage: text });
/** Where a link opens. */
export const Target = record('Target', { Target: text });
export const DevicePlayerIds = record('DevicePlayerIds', { PlayerId: text, AppId: text });
export const InFocusDisplayOption = record('InFocusDisplayOption', { Id: mandatory(integer) });
export const MultipartNameValuePair = record('MultipartNameValuePair', { Name: mandatory(text), Value: mandatory(text) });
