import { all, inTransaction, one } from './database';
import { decideOnMentor } from './mentorApplications';
import type { Command, Row } from './operatorCommands';
import { Mistake } from './operatorFiles';
import { settings } from './settings';
import { fileAddress } from './storedFiles';

export const mentorCommands: Record<string, Command> = {
  mentors: {
    does: 'lists who wants to be a mentor, and who is one',
    run: () => all`
      SELECT UserName, FName || ' ' || LName, Status, AppliedOn, Mentor.Expertises
      FROM Mentor JOIN Member ON ID = MemberID ORDER BY Status = 'pending' DESC, AppliedOn`,
  },
  'mentor show': { parameters: ['<user name>'], does: 'shows an application with the addresses of its documents', run: (userName) => show(userName!) },
  'mentor approve': { parameters: ['<user name>'], does: 'makes an applicant a mentor, and tells him', run: (userName) => decide(userName!, 'approved') },
  'mentor refuse': { parameters: ['<user name>'], does: 'turns an applicant or a mentor down, and tells him', run: (userName) => decide(userName!, 'refused') },
};

function applicantNamed(userName: string): number {
  const applicant = one<{ ID: number }>`SELECT ID FROM Member JOIN Mentor ON MemberID = ID WHERE UserName = ${userName}`;
  if (!applicant) throw new Mistake(`${userName} has not asked to be a mentor.`);
  return applicant.ID;
}

function show(userName: string): Row[] {
  const id = applicantNamed(userName);
  const application = all<Row>`
    SELECT FName || ' ' || LName, Status, AppliedOn, Mentor.Phone, Mentor.Expertises, Summary FROM Mentor JOIN Member ON ID = MemberID WHERE ID = ${id}`;
  const files = all<{ Name: string; Key: string }>`SELECT Name, Key FROM MentorFile JOIN StoredFile ON ID = FileID WHERE MemberID = ${id} ORDER BY ID`;
  return [...application, ...files.map(({ Name, Key }) => ({ Name, address: settings.address + fileAddress(Key) }))];
}

function decide(userName: string, status: 'approved' | 'refused'): Row[] {
  inTransaction(() => decideOnMentor(applicantNamed(userName), status));
  return [{ userName, status }];
}
