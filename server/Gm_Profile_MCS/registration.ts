import type { PostProfileRequest2 } from '../../app/Gm_Profile_IS/access';
import { PostProfileWrapper } from '../../app/Gm_Profile_MCS/serverActions';
import type { Value } from '../../app/runtime/records/record';
import { isSuccessful, Refused } from '../../app/runtime/records/reply';
import { answerEverybody } from '../calls/answer';
import type { Caller } from '../calls/caller';
import { limitTries } from '../calls/limits';
import { demand, outcomeOf, refusal, success } from '../calls/replies';
import { demandNames, isCountry, isDateOfBirth, isEmail, isMobileNumber } from '../community/personalData';
import { inTransaction, one, run } from '../database';
import { AddressRefused, sendMail } from '../mail';
import { report } from '../mistakes';
import { settings } from '../settings';
import { useSolution } from '../signIn/captcha';
import { hashPassword, randomPassword } from '../signIn/passwords';
import { isChoice } from './choices';

type Registration = Value<typeof PostProfileRequest2>;

// At a reunion, hundreds of people may register from one IP address.
const registrations = limitTries({ forUserName: 5, fromAddress: 500, minutes: 60 });

answerEverybody(PostProfileWrapper, async ({ Request }, caller) => {
  const check = outcomeOf(() => demandRightFields(Request));
  if (!isSuccessful(check)) return { Response: check };
  if (!(await useSolution(Request.CaptchaResponse))) return { Response: refusal("Please confirm again that you're not a robot.") };
  const password = randomPassword();
  const PasswordHash = await registrations.count(Request.Email, caller, () => hashPassword(password, caller.site));
  const memberId = inTransaction(() => createMember(Request, PasswordHash));
  if (!memberId) return { Response: refusal('This e-mail address already has an account. Log in, or tap "Forgot password?" on the login page.') };
  await sendFirstPassword(memberId, Request.Email, password);
  remember(memberId, caller);
  return { Response: success(undefined, { Userid: String(memberId) }) };
});

function demandRightFields({ Email, FName, LName, SchoolID, BatchID, DOB, CountryID, MobNo }: Registration): void {
  demand(isEmail(Email), 'Please enter your e-mail address, such as name@example.org.');
  demandNames(FName, LName);
  demand(one`SELECT 1 FROM School WHERE ID = ${SchoolID}`, 'Please choose your school.');
  demand(isChoice('Batch', BatchID), 'Please choose the year you left school.');
  demand(isDateOfBirth(DOB), 'Please enter your date of birth.');
  demand(isCountry(CountryID), 'Please choose the country code of your mobile number.');
  demand(isMobileNumber(MobNo), 'Please enter your mobile number, digits only.');
}

/** Returns no id if the e-mail address is already in use. */
function createMember({ Email, FName, LName, SchoolID, BatchID, DOB, CountryID, MobNo }: Registration, PasswordHash: string): number | undefined {
  const [member] = run<{ ID: number }>`
    INSERT INTO Member (UserName, PasswordHash, FName, LName, SchoolID, BatchID, DOB, MobCountryID, MobNo)
    VALUES (${Email}, ${PasswordHash}, ${FName.trim()}, ${LName.trim()}, ${SchoolID}, ${BatchID}, ${DOB}, ${CountryID}, ${MobNo})
    ON CONFLICT (UserName) DO NOTHING RETURNING ID`;
  if (member) run`INSERT INTO SchoolEntry (UserID, SchoolID, BatchID) VALUES (${member.ID}, ${SchoolID}, ${BatchID})`;
  return member?.ID;
}

/** If the mail can't be sent, the member is deleted again. Otherwise, nobody could sign in, and the address would be taken. */
async function sendFirstPassword(memberId: number, to: string, password: string): Promise<void> {
  const text = `Welcome to Gradum!

This is your first password:

${password}

Log in with this password and your e-mail address, then choose a password of your own: ${settings.address}

Your Gradum team`;
  try {
    await sendMail({ to, subject: 'Your first Gradum password', text });
  } catch (error) {
    // If the mail has arrived in spite of the error, the member may have logged in by now.
    run`DELETE FROM Member WHERE ID = ${memberId} AND MustChangePassword`;
    if (!(error instanceof AddressRefused)) throw error;
    report(error);
    throw new Refused("We can't send mail to this e-mail address. Please check it.");
  }
}

const justRegisteredFor = 60 * 60 * 1000;
const newMembers = new Map<number, { phone: string; at: number }>();

function remember(memberId: number, { phone }: Caller): void {
  for (const [id, { at }] of newMembers) if (Date.now() - at > justRegisteredFor) newMembers.delete(id);
  newMembers.set(memberId, { phone, at: Date.now() });
}

/** Whether this phone has just registered the member. Until they first sign in, there is no session that proves who is calling. */
export function justRegistered({ phone }: Caller, memberId: number): boolean {
  const member = newMembers.get(memberId);
  const isNew = member !== undefined && phone !== '' && member.phone === phone && Date.now() - member.at <= justRegisteredFor;
  return isNew && one`SELECT 1 FROM Member WHERE ID = ${memberId} AND MustChangePassword` !== undefined;
}
