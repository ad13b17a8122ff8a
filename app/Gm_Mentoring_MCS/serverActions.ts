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
import { serverAction } from '../runtime/calls/serverAction';
import { type AnyRecord, type Fields, text } from '../runtime/records/record';

const action = <I extends Fields, R extends AnyRecord>(name: string, inputs: I, Response: R) => serverAction('Gm_Mentoring_MCS', name, inputs, { Response });

/** The access token. */
const Authorization = text;
const ofCaller = { Source: text, UserID: text, Authorization };

export const GetAllMentorList = action('GetAllMentorList', ofCaller, Expertise2);
export const GetExpertiseList = action('GetExpertiseList', { Source: text, Authorization }, Expertise);
export const GetMyMenteesList = action('GetMyMenteesList', ofCaller, Expertise3);
export const GetMyMentor = action('GetMyMentor', ofCaller, GetMyMentorsResponse);
export const GetUsersMentorStatus = action('GetUsersMentorStatus', ofCaller, GetUserMentorStatusResponse);

export const AskForMentorShipReq = action('AskForMentorShipReq', { Authorization, Request: PostCreateMenteeReqRequest }, Expertise);
export const MenteeReqRespond = action('MenteeReqRespond', { Authorization, Request: PostRespondMenteeReqRequest }, Expertise);
/** Gives the conversation of a mentor and his mentee. */
export const StartConversation = action('StartConversation', { Authorization, Request: PostStartMentorConversationRequest }, Expertise);
export const EndMentorChat = action('EndMentorChat', { userid: text, chatid: text, Authorization }, Expertise);
export const ReportMentor = action('ReportMentor', { Authorization, Request: PostReportMentorRequest }, Expertise);

export const CreateMentorRequest = action('CreateMentorRequest', { Authorization, Request: PostCreateMentorReqRequest }, Expertise);
/** An address that takes one document. */
export const GETUploadURL = serverAction('Gm_Mentoring_MCS', 'GETUploadURL', {}, { URL: text });
