import { Regex_Search as searchOfEvents } from '../../app/Gm_Events_MCW/serverActions';
import { BinaryDataSize, BinaryToBase64, GetlinkedinAuth, Regex_Search } from '../../app/Gm_Profile_MCS/serverActions';
import { answer, answerEverybody } from '../answer';
import { searchPattern } from '../patternSearch';
import { settings } from '../settings';

answer(BinaryDataSize, ({ BinaryData }) => ({ Size: Buffer.from(BinaryData, 'base64').length }));

answer(BinaryToBase64, ({ Binary }) => ({ Base64: Binary }));

answer(Regex_Search, searchPattern);
answer(searchOfEvents, searchPattern);

// The client's secret stays here: whoever had it could pass for the app.
answerEverybody(GetlinkedinAuth, () => ({
  Authorization_EndPoint: 'https://www.linkedin.com/oauth/v2/authorization',
  ClientID: settings.linkedInClientId,
}));
