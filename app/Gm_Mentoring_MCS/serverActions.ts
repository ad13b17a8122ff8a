import {
  Expertise,
  Expertise2,
  Expertise3,
  GetMyMentorsResponse,
  GetUserMentorStatusResponse,
  PostCreateMenteeReqRequest,
  PostCreateMentorReqRequest,
  PostReportMentorRequest,
  PostRespondMenteeReqRequest,
  PostStartMentorConversationRequest,
} from '../Gm_Mentoring_IS/mentoring';
import { Parting } from '../Gm_Networking_IS/parting';
import { serverAction } from '../runtime/calls/serverAction';
import { accessToken, clientName, ofCaller } from '../runtime/records/known';
import { type AnyRecord, type Fields, text } from '../runtime/records/record';

const action = <I extends Fields, R extends AnyRecord>(name: string, inputs: I, Response: R) => serverAction('Gm_Mentoring_MCS', name, inputs, { Response });

const Authorization = accessToken;
const forCaller = { Source: clientName, UserID: ofCaller(text), Authorization };

export const mentorsPerPage = 300;
/** All mentors or, with a search text, only those who match. Pages are counted from "0". */
export const GetAllMentorList = action('GetAllMentorList', { ...forCaller, pgno: text, searchstring: text }, Expertise2);
export const GetExpertiseList = action('GetExpertiseList', { Source: clientName, Authorization }, Expertise);
export const GetMyMenteesList = action('GetMyMenteesList', forCaller, Expertise3);
export const GetMyMentor = action('GetMyMentor', forCaller, GetMyMentorsResponse);
export const GetUsersMentorStatus = action('GetUsersMentorStatus', forCaller, GetUserMentorStatusResponse);

export const AskForMentorShipReq = action('AskForMentorShipReq', { Authorization, Request: PostCreateMenteeReqRequest }, Expertise);
/** With `Ismaybe`, a mentee withdraws the request, or either side ends the mentorship. */
export const MenteeReqRespond = action('MenteeReqRespond', { Authorization, Request: PostRespondMenteeReqRequest, Act: Parting }, Expertise);
/** Returns the conversation of a mentor and a mentee. */
export const StartConversation = action('StartConversation', { Authorization, Request: PostStartMentorConversationRequest }, Expertise);
export const EndMentorChat = action('EndMentorChat', { userid: ofCaller(text), chatid: text, Authorization }, Expertise);
export const ReportMentor = action('ReportMentor', { Authorization, Request: PostReportMentorRequest }, Expertise);

export const CreateMentorRequest = action('CreateMentorRequest', { Authorization, Request: PostCreateMentorReqRequest }, Expertise);
/** Returns an address to which one document can be uploaded. */
export const GETUploadURL = serverAction('Gm_Mentoring_MCS', 'GETUploadURL', {}, { URL: text });
