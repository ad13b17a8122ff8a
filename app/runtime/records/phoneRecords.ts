import { boolean, decimal, integer, mandatory, record, text, withDefault } from './record';

// Nothing in the app uses these types. They describe what other callers may pass to the phone's functions and to widgets.

const on = withDefault(boolean, true);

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
export const DevicePlayerIds = record('DevicePlayerIds', { PlayerId: text, AppId: text });
export const InFocusDisplayOption = record('InFocusDisplayOption', { Id: mandatory(integer) });
export const MultipartNameValuePair = record('MultipartNameValuePair', { Name: mandatory(text), Value: mandatory(text) });

/** Where to open a link. */
export const Target = record('Target', { Target: text });
export const AndroidOptions = record('AndroidOptions', { HasZoomControls: on, HandlesBackKey: on, PausesInBackground: on });
export const IOSOptions = record('IOSOptions', {
  CloseCaption: text,
  DisallowOverscroll: text,
  HasToolbar: on,
  ToolbarPosition: withDefault(text, 'bottom'),
  Presentation: withDefault(text, 'fullscreen'),
  Transition: withDefault(text, 'coververtical'),
  ScalesViewport: boolean,
  PlaysMediaInline: boolean,
  KeyboardNeedsTap: on,
  RendersWhenLoaded: boolean,
});
/** How to open a page inside the app. */
export const BrowserOptions = record('Options', {
  HasLocationBar: on,
  ClearsCache: on,
  ClearsSessionCache: on,
  MediaNeedsTap: boolean,
  Android: AndroidOptions,
  IOS: IOSOptions,
});

export const Location = record('Location', { Latitude: decimal, Longitude: decimal });
export const MapMarker = record('MapMarker', { ...Location.fields, IconURL: text });
export const MapDirections = record('MapDirections', { Origin: Location, Destination: Location });
export const Position = record('Position', { X: integer, Y: integer });
export const User = record('User', { Id: integer, Name: text });
