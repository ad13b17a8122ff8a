/*
 * Times the server's actions over HTTP for two members, one after the other. `measureActions`
 * signs both in, then hands each action with each member to `measure`, which sends the request
 * itself instead of calling the action's function. The sign-in must come first, since its token,
 * session and ID go into those requests. A failed request ends the whole run with an error.
 */
import { GetChatMessage, GetMyAllChats } from '../app/Gm_Chat_MCS/serverActions';
import { EventSearch } from '../app/Gm_Events_IS/events';
import { FindEvents, getAllEvents } from '../app/Gm_Events_MCS/serverActions';
import { GetAllPost, GetGroupPost, GetMyPostWrapper, GetNotification, GetPeopleToTag, GetPostComments } from '../app/Gm_Feeds_MCS/serverActions';
import { GetAllMentorList, GetMyMenteesList } from '../app/Gm_Mentoring_MCS/serverActions';
import {
  GetAllGroups,
  GetCloseNetwork,
  GetGroupMembersList,
  GetMyGroupByUsers,
  GetMyWiderNetwork,
  GetNetworkCounts,
  GetSchoolNetwork,
  SearchMembersWrapper,
} from '../app/Gm_Networking_MCS/serverActions';
import {
  GETMastersWrapper,
  Get_PeopleList,
  GetNewsArticle_IS,
  GetSchoolDetails,
  GetUserProfileWrapper,
  LoginFlow,
  PostAccessToken,
} from '../app/Gm_Profile_MCS/serverActions';
import { connectTo, sessionHeader } from '../app/runtime/calls/serverCall';
import { demoMember } from '../server/demo';
import { largeGroupId, newcomerUserName } from './content';

/**
 * Must be even: the median is read at index `rounds / 2`, and a fraction would find nothing.
 */
const rounds = 40;

const actions = [
  GetAllPost,
  GetGroupPost,
  GetMyPostWrapper,
  GetPostComments,
  GetNotification,
  GetPeopleToTag,
  GetCloseNetwork,
  GetSchoolNetwork,
  GetMyWiderNetwork,
  GetNetworkCounts,
  SearchMembersWrapper,
  GetAllGroups,
  GetMyGroupByUsers,
  GetGroupMembersList,
  GetMyAllChats,
  GetChatMessage,
  getAllEvents,
  FindEvents,
  GetAllMentorList,
  GetMyMenteesList,
  GetNewsArticle_IS,
  Get_PeopleList,
  GetSchoolDetails,
  GETMastersWrapper,
  GetUserProfileWrapper,
];

interface Measured {
  action: string;
  /** For the member with the most data, and for one with almost none. */
  milliseconds: Record<'mira' | 'newcomer', { fastest: number; median: number }>;
}

/** Measures how long each action takes on an otherwise idle server. */
export async function measureActions(address: string): Promise<Measured[]> {
  // The second sign-in starts only when the first is finished, as both call `connectTo` with a
  // session of their own.
  const [mira, newcomer] = [await signIn(address, demoMember.userName), await signIn(address, newcomerUserName)];
  const measured = [];
  for (const action of actions) {
    // Awaited one by one, so that no two measurements run at once and slow each other down.
    measured.push({ action: action.inputs.name, milliseconds: { mira: await measure(mira, action), newcomer: await measure(newcomer, action) } });
  }
  return measured;
}

interface Member {
  address: string;
  id: number;
  token: string;
  session: string;
}

/**
 * Logs in through the real actions and keeps what later requests need. The password is the demo
 * member's for both, so any user name passed here must share it.
 */
async function signIn(address: string, UserName: string): Promise<Member> {
  let session = '';
  connectTo({
    address,
    readSession: async () => session,
    async replaceSession(_, opened) {
      // Kept in the closure, so that the next call reads the newest session and the one left after
      // `LoginFlow` is returned.
      session = opened;
      return true;
    },
  });
  const token = (await PostAccessToken()).Response.Access_token;
  const Request = { UserName, Password: demoMember.password, Source: 'Mobile', IsTouchID: false, IsSocialLogin: false };
  const id = (await LoginFlow({ Request, Token: token })).UserLists.UserDetails[0]!.UserID;
  return { address, id, token, session };
}

async function measure({ address, id, token, session }: Member, action: (typeof actions)[number]) {
  // The inputs for all actions. `write` leaves out those that an action doesn't declare.
  const inputs = {
    Authorization: token,
    Token: token,
    Source: 'Mobile',
    source: 'Mobile',
    userid: 'userid' in action.inputs.fields && action.inputs.fields.userid.type === 'text' ? String(id) : id,
    UserID: String(id),
    SchoolID: '1',
    groupid: String(largeGroupId),
    viewdby: String(id),
    Postid: '1',
    count: 10,
    searchstring: 'a',
    Among: 'group',
    totalcount: '100',
    ConversationID: '1',
    pgno: '0',
    pageno: '0',
    Search: { ...EventSearch.make(), Name: 'ba' },
  };
  // Prepared once, before the clock starts, so that writing the inputs isn't measured. All rounds
  // send the same body.
  const request = {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', [sessionHeader]: session },
    body: JSON.stringify({ version: action.version(), inputs: action.inputs.write(inputs as object) }),
  };
  const times: number[] = [];
  for (let round = 0; round < rounds; round += 1) {
    const start = performance.now();
    const response = await fetch(`${address}/${action.endpoint}`, request);
    await response.arrayBuffer();
    // The newcomer has no conversation to read.
    if (!response.ok && response.status !== 403) throw new Error(`${action.endpoint} answered ${response.status}`);
    // Taken after the whole body has arrived, so the time covers the transfer as well as the
    // server's work.
    times.push(performance.now() - start);
  }
  // Without the comparison, numbers would be sorted as text, with 10 before 9.
  times.sort((a, b) => a - b);
  // Of 40 sorted times, index 20 is the upper of the two in the middle.
  return { fastest: times[0]!, median: times[rounds / 2]! };
}
