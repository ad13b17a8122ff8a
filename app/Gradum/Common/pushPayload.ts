import { as, boolean, integer, list, lowerFirst, record, text } from '../../runtime/records/record';

export const DeeplinkParams = record('DeeplinkParams', { Key: text, Value: text });
export const PushNotificationDeeplink = record('PushNotificationDeeplink', {
  Scheme: text,
  Application: text,
  TargetScreen: text,
  Parameters: list(DeeplinkParams),
});

/** What our server sends along, as it arrives. The id is the notification's own on that server. */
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

/** The same, as the server hands it to the push service. */
export const Data = record('Data', {
  Mobile: as('mobile', text),
  This: as('this', text),
  Module: text,
  ReferenceID: text,
  notificationID: text,
});
