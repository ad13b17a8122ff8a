import * as Gm_Chat_MCS from '../Gm_Chat_MCS/localTables';
import * as Gm_Events_MCS from '../Gm_Events_MCS/localTables';
import * as Gm_Networking_MCS from '../Gm_Networking_MCS/localTables';
import { LeftSession } from '../Gm_Profile_MCS/leftSessions';
import * as Gm_Profile_MCS from '../Gm_Profile_MCS/localTables';
import { LocalSocialData } from '../Gm_Social_LIB/socialData';
import { MemberSession } from '../runtime/calls/memberSession';
import { Deed } from '../runtime/deeds/Deed';
import { KeptAnswer } from '../runtime/questions/kept';
import { DraftField } from '../runtime/screens/drafts';

/** Every table of the local database. */
export const localTables = [
  ...Object.values(Gm_Profile_MCS),
  ...Object.values(Gm_Networking_MCS),
  ...Object.values(Gm_Events_MCS),
  ...Object.values(Gm_Chat_MCS),
  LocalSocialData,
  MemberSession,
  LeftSession,
  KeptAnswer,
  Deed,
  DraftField,
];
