import * as actions from '../../app/Gm_Mentoring_MCS/serverActions';
import { answer } from '../calls/answer';
import { limit } from '../calls/limits';
import { outcomeOf, success } from '../calls/replies';
import { applyAsMentor, mentorStatusOf } from '../community/mentorApplications';
import { issueUploadAddress } from '../files/uploads';

answer(actions.GetUsersMentorStatus, (_, caller) => {
  const status = mentorStatusOf(caller.memberId);
  const UserMentorStatus = [{ ISMENTOR: status === 'approved', ISPENDING: status === 'pending', ISREJECTED: status === 'refused' }];
  return { Response: success({ UserMentorStatus }) };
});

const documents = limit(40, 60);

answer(actions.GETUploadURL, (_, caller) => {
  documents.count(String(caller.memberId));
  return { URL: issueUploadAddress(caller.memberId) };
});

answer(actions.CreateMentorRequest, ({ Request }, caller) => ({ Response: outcomeOf(() => applyAsMentor(caller.memberId, Request)) }));
