import { CreateHelpAndSupport, CreateOrUpdateAppFeedback, GetUploadURL, MultipartUpload } from '../../app/Gm_Profile_MCS/serverActions';
import { answer } from '../calls/answer';
import { limit } from '../calls/limits';
import { one } from '../database';
import { issueUploadAddress, takeUpload } from '../files/uploads';

const requests = limit(20, 60);

// The next two actions always add a new row, whatever `Id` they get: otherwise, members could change other people's messages.

answer(CreateOrUpdateAppFeedback, ({ Source: { AppFeedback } }, caller) => {
  const { UserID, UserName, Feedback, Comments, DateAndTime } = AppFeedback;
  requests.count(String(caller.memberId));
  const { ID } = one<{ ID: number }>`
    INSERT INTO AppFeedback (UserID, UserName, Feedback, Comments, DateAndTime)
    VALUES (${UserID}, ${UserName}, ${Feedback}, ${Comments}, ${DateAndTime}) RETURNING ID`!;
  return { Id: ID };
});

answer(CreateHelpAndSupport, ({ Source: { HelpAndSupport } }, caller) => {
  const { FirstName, Email, PhoneCode, Phone, Message } = HelpAndSupport;
  requests.count(String(caller.memberId));
  const { ID } = one<{ ID: number }>`
    INSERT INTO HelpRequest (MemberID, FirstName, Email, PhoneCode, Phone, Message)
    VALUES (${caller.memberId}, ${FirstName}, ${Email}, ${PhoneCode}, ${Phone}, ${Message}) RETURNING ID`!;
  return { Id: ID };
});

answer(GetUploadURL, (_, caller) => {
  requests.count(`upload ${caller.memberId}`);
  return { UploadURL: issueUploadAddress(caller.memberId) };
});

answer(MultipartUpload, ({ UploadURL, FileName, File }) => {
  takeUpload(UploadURL, FileName, Buffer.from(File, 'base64'));
  return {};
});
