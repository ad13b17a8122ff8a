import { GetChatMessage, GetMyAllChats } from '../app/Gm_Chat_MCS/serverActions';
import { EventSearch } from '../app/Gm_Events_IS/events';
import { FindEvents, getAllEvents } from '../app/Gm_Events_MCS/serverActions';
import { GetAllPost, GetGroupPost, GetMyPostWrapper, GetNotification } from '../app/Gm_Feeds_MCS/serverActions';
import {
  GetAllGroups,
  GetCloseNetwork,
  GetMyWiderNetwork,
  GetNetworkCounts,
  GetSchoolNetwork,
  SearchMembersWrapper,
} from '../app/Gm_Networking_MCS/serverActions';
import {
  GETMastersWrapper,
  Get_PeopleList,
  GetNewsArticle_IS,
  GetProfileComplet,
  GetSchoolDetails,
  GetUnreadNotificationCount,
  GetUserProfileWrapper,
  LoginFlow,
  PostAccessToken,
} from '../app/Gm_Profile_MCS/serverActions';
import { connectTo, sessionHeader } from '../app/runtime/serverCall';
import { demoMember } from '../server/demo';

const secondsEach = 2;
const phones = 16;

interface Measured {
  action: string;
  callsPerSecond: number;
  medianMs: number;
  /** One call in a hundred takes longer. */
  percentile99Ms: number;
}

/** Calls each action as often as the server answers, from 16 phones at once. */
export async function measureActions(address: string): Promise<Measured[]> {
  let session = '';
  connectTo({
    address,
    readSession: async () => session,
    async keepSession(opened) {
      session = opened;
    },
  });
  const token = (await PostAccessToken()).Response.Access_token;
  const Request = { UserName: demoMember.userName, Password: demoMember.password, Source: 'Mobile', IsTouchID: false, IsSocialLogin: false };
  const id = String((await LoginFlow({ Request, Token: token })).UserLists.UserDetails[0]!.UserID);
  const headers = { 'Content-Type': 'application/json', [sessionHeader]: session };

  // Each action takes those inputs that it declares.
  const inputs = {
    Authorization: token,
    Token: token,
    Source: 'Mobile',
    source: 'Mobile',
    userid: id,
    UserID: id,
    SchoolID: '1',
    groupid: '1',
    viewdby: id,
    count: 10,
    searchstring: 'ma',
    totalcount: '100',
    ConversationID: '1',
    pgno: '0',
    Search: { ...EventSearch.make(), Name: 'ba', IsMine: true },
  };
  const measured: Measured[] = [];
  for (const action of [
    GetNewsArticle_IS,
    Get_PeopleList,
    GetSchoolDetails,
    GETMastersWrapper,
    GetUserProfileWrapper,
    GetProfileComplet,
    GetUnreadNotificationCount,
    GetNetworkCounts,
    GetCloseNetwork,
    GetSchoolNetwork,
    GetMyWiderNetwork,
    SearchMembersWrapper,
    GetAllGroups,
    GetAllPost,
    GetGroupPost,
    GetMyPostWrapper,
    GetNotification,
    getAllEvents,
    FindEvents,
    GetMyAllChats,
    GetChatMessage,
  ]) {
    const body = JSON.stringify({ version: action.version(), inputs: action.inputs.write(inputs) });
    const times: number[] = [];
    const end = performance.now() + secondsEach * 1000;
    const callOnAndOn = async () => {
      while (performance.now() < end) {
        const start = performance.now();
        const response = await fetch(`${address}/${action.endpoint}`, { method: 'POST', headers, body });
        await response.arrayBuffer();
        if (!response.ok) throw new Error(`${action.endpoint} answered ${response.status}`);
        times.push(performance.now() - start);
      }
    };
    await Promise.all(Array.from({ length: phones }, callOnAndOn));
    times.sort((a, b) => a - b);
    const at = (share: number) => times[Math.floor(times.length * share)]!;
    measured.push({ action: action.inputs.name, callsPerSecond: Math.round(times.length / secondsEach), medianMs: at(0.5), percentile99Ms: at(0.99) });
  }
  return measured;
}
