import { Regex_Search as searchOfEvents } from '../../app/Gm_Events_MCW/serverActions';
import { BinaryDataSize, BinaryToBase64, Regex_Search } from '../../app/Gm_Profile_MCS/serverActions';
import { answer } from '../calls/answer';
import { searchPattern } from '../patternSearch';

answer(BinaryDataSize, ({ BinaryData }) => ({ Size: Buffer.from(BinaryData, 'base64').length }));

answer(BinaryToBase64, ({ Binary }) => ({ Base64: Binary }));

answer(Regex_Search, searchPattern);
answer(searchOfEvents, searchPattern);
