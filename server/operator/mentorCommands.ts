import { decideOnMentor } from '../community/mentorApplications';
import { all, inTransaction, one } from '../database';
import { fileAddress } from '../files/storedFiles';
import { Mistake } from '../mistakes';
import { settings } from '../settings';
import type { Command } from './command';
import { detailsOf, type Row, type Text } from './text';

export const mentorCommands: Record<string, Command> = {
  mentors: {
    does: 'lists mentors and applicants',
    run: () => all`
      SELECT UserName AS "User name", FName || ' ' || LName AS Name, Status AS State, date(AppliedOn) AS Applied, Mentor.Expertises AS Subjects
      FROM Mentor JOIN Member ON ID = MemberID ORDER BY Status = 'pending' DESC, AppliedOn`,
  },
  'mentor show': { parameters: ['<user name>'], does: 'shows an application with the addresses of its documents', run: (userName) => show(userName!) },
  'mentor approve': { parameters: ['<user name>'], does: 'makes an applicant a mentor, and notifies them', run: (userName) => decide(userName!, 'approved') },
  'mentor refuse': {
    parameters: ['<user name>'],
    does: 'turns down an applicant or removes a mentor, and notifies them',
    run: (userName) => decide(userName!, 'refused'),
  },
};

function applicantNamed(userName: string): number {
  const applicant = one<{ ID: number }>`SELECT ID FROM Member JOIN Mentor ON MemberID = ID WHERE UserName = ${userName}`;
  if (!applicant) throw new Mistake(`${userName} hasn't applied to be a mentor.`);
  return applicant.ID;
}

function show(userName: string): Text {
  const id = applicantNamed(userName);
  const application = one<Row>`
    SELECT FName || ' ' || LName AS Name, Status AS State, date(AppliedOn) AS Applied, Mentor.Phone AS Telephone, Mentor.Expertises AS Subjects, Summary
    FROM Mentor JOIN Member ON ID = MemberID WHERE ID = ${id}`!;
  const files = all<{ Name: string; Key: string }>`SELECT Name, Key FROM MentorFile JOIN StoredFile ON ID = FileID WHERE MemberID = ${id} ORDER BY ID`;
  const documents = files.map(({ Name, Key }, place) => [`Document ${place + 1}`, `${Name}, ${settings.address}${fileAddress(Key)}`]);
  return detailsOf({ ...application, ...Object.fromEntries(documents) });
}

function decide(userName: string, status: 'approved' | 'refused'): Row[] {
  inTransaction(() => decideOnMentor(applicantNamed(userName), status));
  return [{ 'User name': userName, State: status }];
}
