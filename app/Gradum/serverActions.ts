import { serverAction } from '../runtime/calls/serverAction';
import { text } from '../runtime/records/record';

export const GetStoreLink = serverAction('Gradum/Common/Splash', 'GetStoreLink', {}, { URL: text });
export const GetAppVersionCopyrights = serverAction('Gradum/Common/Menu', 'GetAppVersionCopyrights', {}, { AppVersion: text, CopyRights: text });
export const GETAppIDs = serverAction('Gradum/Common/Menu', 'GETAppIDs', {}, { AndroidAPPID: text, iOSAppID: text });
