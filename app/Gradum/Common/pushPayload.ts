import { as, boolean, integer, list, lowerFirst, record, text } from '../../runtime/records/record';

export const DeeplinkParams = record('DeeplinkParams', { Key: text, Value: text });
export const PushNotificationDeeplink = record('PushNotificationDeeplink', {
  Scheme: text,
  Application: text,
  TargetScreen: text,
  Parameters: list(DeeplinkParams),
});

/** What our server attaches to a notification, as it arrives on the phone. `notificationID` is our server's id. */
export const additionalData = record('additionalData', { ReferenceID: text, notificationID: text, Module: text });

export const OneSignalNotificationPayload = record(
  'OneSignalNotificationPayload',
  {
    NotificationId: text,
    Title: text,
    Body: text,
    SmallIcon: text,
    LargeIcon: text,
    BigPicture: text,
    SmallIconAccentColor: text,
    LaunchUrl: as('launchURL', text),
    Sound: text,
    LedColor: text,
    LockScreenVisibility: integer,
    GroupKey: text,
    GroupMessage: text,
    FromProjectNumber: text,
    RawPayload: text,
    Deeplink: as('Deeplink', PushNotificationDeeplink),
    additionalData,
  },
  lowerFirst,
);

export const OneSignalNotification = record(
  'OneSignalNotification',
  {
    IsAppInFocus: boolean,
    Shown: boolean,
    AndroidNotificationId: integer,
    DisplayType: integer,
    Payload: OneSignalNotificationPayload,
    GroupedNotifications: list(OneSignalNotificationPayload),
  },
  lowerFirst,
);

export const OneSignalAction = record('OneSignalAction', { Type: integer, ActionID: text }, lowerFirst);

export const OneSignalNotificationOpenedResult = record(
  'OneSignalNotificationOpenedResult',
  { Notification: OneSignalNotification, Action: OneSignalAction },
  lowerFirst,
);

/** The same data, as the server passes it to the push service. */
export const Data = record('Data', {
  Mobile: as('mobile', text),
  This: as('this', text),
  Module: text,
  ReferenceID: text,
  notificationID: text,
});
