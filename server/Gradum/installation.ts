import { GETAppIDs, GetAppVersionCopyrights, GetStoreLink } from '../../app/Gradum/serverActions';
import packageDescription from '../../package.json' with { type: 'json' };
import { answerEverybody } from '../calls/answer';
import { storePath } from '../pages';
import { settings } from '../settings';

answerEverybody(GetStoreLink, () => ({ URL: settings.address + storePath }));

answerEverybody(GetAppVersionCopyrights, () => ({ AppVersion: packageDescription.version, CopyRights: `© ${new Date().getFullYear()} Gradum` }));

answerEverybody(GETAppIDs, () => ({ AndroidAPPID: settings.androidAppId, iOSAppID: settings.iosAppId }));
