import type { PostCreateMentorReqRequest } from '../../app/Gm_Mentoring_IS/mentoring';
import { subjectsToText } from '../../app/Gm_Mentoring_MCS/subjects';
import { isOldEnoughToMentor } from '../../app/Gm_Profile_MCS/age';
import type { Value } from '../../app/runtime/records/record';
import { demand } from '../calls/replies';
import { one, run } from '../database';
import { filesSentTo } from '../files/uploads';
import { endMentorshipsOf } from './mentorships';
import { notify } from './notifications';
import { allSubjects, demandSubjects } from './subjects';

type Status = 'pending' | 'approved' | 'refused';

export const mentorStatusOf = (memberId: number) => one<{ Status: Status }>`SELECT Status FROM Mentor WHERE MemberID = ${memberId}`?.Status;

/** Members who were turned down may apply again, with new documents. */
export function applyAsMentor(memberId: number, { Mentorphone, Summary, Expertises, Files }: Value<typeof PostCreateMentorReqRequest>): void {
  const { DOB } = one<{ DOB: string }>`SELECT DOB FROM Member WHERE ID = ${memberId}`!;
  demand(isOldEnoughToMentor(DOB), 'Mentors are at least twenty years old.');
  const status = mentorStatusOf(memberId);
  demand(status !== 'approved', "You're already a mentor.");
  demand(status !== 'pending', 'We already have your application.');
  demandSubjects(Expertises, subjectsToText(allSubjects().map(({ Name }) => Name)));
  const [phone, summary] = [Mentorphone.trim(), Summary.trim()];
  demand(phone, 'Please check your mobile number.');
  demand(summary, 'Please write a few words about how you can help.');
  const files = filesSentTo(memberId, Files);
  demand(files.length === Files.length, "Some of your documents didn't arrive. Please try again.");

  run`DELETE FROM StoredFile WHERE ID IN (SELECT FileID FROM MentorFile WHERE MemberID = ${memberId})`;
  run`
    INSERT INTO Mentor (MemberID, Phone, Summary, Expertises) VALUES (${memberId}, ${phone}, ${summary}, ${Expertises})
    ON CONFLICT DO UPDATE SET Status = 'pending', AppliedOn = datetime('now'), DecidedOn = '',
      Phone = excluded.Phone, Summary = excluded.Summary, Expertises = excluded.Expertises`;
  for (const { ID } of files) {
    run`INSERT INTO MentorFile (MemberID, FileID) VALUES (${memberId}, ${ID})`;
    run`DELETE FROM UnusedFile WHERE FileID = ${ID}`;
  }
}

/** Accepts or refuses a mentor. If somebody stops being a mentor, their mentorships end too. */
export function decideOnMentor(memberId: number, status: 'approved' | 'refused'): void {
  if (mentorStatusOf(memberId) === status) return;
  run`UPDATE Mentor SET Status = ${status}, DecidedOn = datetime('now') WHERE MemberID = ${memberId}`;
  if (status === 'refused') endMentorshipsOf(memberId);
  const sentence = {
    approved: 'You are now a mentor. Members can ask for your advice.',
    refused: "We can't accept you as a mentor at the moment. You can apply again at any time.",
  };
  notify(memberId, 'Mentoring', memberId, sentence[status]);
}
