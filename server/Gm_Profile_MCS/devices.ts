import { GetOneSignalAPPID, RegisterNotification, RegisterUserDevice, UnregisterNotification } from '../../app/Gm_Profile_MCS/serverActions';
import { answer, answerEverybody } from '../calls/answer';
import { type Caller, hashOf } from '../calls/caller';
import { expire } from '../calls/expiry';
import { limit } from '../calls/limits';
import { refusal, success } from '../calls/replies';
import { run, sql } from '../database';
import { settings } from '../settings';

const sessionOf = ({ memberId, session }: Caller) => (memberId ? hashOf(session) : '');
const registrations = limit(1000, 60);

/** A phone that returns after a year is registered again when the app starts. */
expire(sql`Device`, sql`Uuid`, sql`UpdatedOn < datetime('now', '-1 year')`);

answerEverybody(RegisterUserDevice, ({ Request }, caller) => {
  registrations.count(caller.address);
  const { Platform, Version, Uuid, Model, Manufacturer, SerialNo } = Request;
  if (!Uuid) return { Response: refusal("This phone didn't identify itself.") };
  // Notifications are switched off if the session has changed, so that nobody gets the previous member's.
  run`
    INSERT INTO Device (Uuid, MemberID, Session, Platform, Version, Model, Manufacturer, IsVirtual, SerialNo)
    VALUES (${Uuid}, ${Request.Userid}, ${sessionOf(caller)}, ${Platform}, ${Version}, ${Model}, ${Manufacturer}, ${Request.IsVirtual}, ${SerialNo})
    ON CONFLICT (Uuid) DO UPDATE SET IsPushed = IsPushed AND Session = excluded.Session, MemberID = excluded.MemberID,
      Session = excluded.Session, Platform = excluded.Platform, Version = excluded.Version, Model = excluded.Model, Manufacturer = excluded.Manufacturer,
      IsVirtual = excluded.IsVirtual, SerialNo = excluded.SerialNo, UpdatedOn = datetime('now')`;
  return { Response: success() };
});

const setPushed = (isPushed: boolean) => (_: unknown, caller: Caller) => {
  run`UPDATE Device SET IsPushed = ${isPushed} WHERE Session = ${sessionOf(caller)}`;
  return {};
};

answer(RegisterNotification, setPushed(true));
answer(UnregisterNotification, setPushed(false));

answerEverybody(GetOneSignalAPPID, () => ({ OneSignalID: settings.pushAppId }));
