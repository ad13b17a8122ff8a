import { GetOneSignalAPPID, RegisterNotification, RegisterUserDevice } from '../../app/Gm_Profile_MCS/serverActions';
import { answer, answerEverybody } from '../answer';
import { run } from '../database';
import { limit } from '../limits';
import { refusal, success } from '../replies';
import { settings } from '../settings';

const registrations = limit(1000, 60);

answerEverybody(RegisterUserDevice, ({ Request }, caller) => {
  registrations.count(caller.address);
  const { Platform, Version, Uuid, Model, Manufacturer, SerialNo } = Request;
  if (!Uuid) return { Response: refusal('This phone does not tell what it is.') };
  // On a phone that changes hands, the notifications of the one before end.
  run`
    INSERT INTO Device (Uuid, MemberID, Platform, Version, Model, Manufacturer, IsVirtual, SerialNo)
    VALUES (${Uuid}, ${Request.Userid}, ${Platform}, ${Version}, ${Model}, ${Manufacturer}, ${Request.IsVirtual}, ${SerialNo})
    ON CONFLICT (Uuid) DO UPDATE SET IsPushed = IsPushed AND MemberID = excluded.MemberID, MemberID = excluded.MemberID, Platform = excluded.Platform,
      Version = excluded.Version, Model = excluded.Model, Manufacturer = excluded.Manufacturer, IsVirtual = excluded.IsVirtual,
      SerialNo = excluded.SerialNo, UpdatedOn = datetime('now')`;
  return { Response: success() };
});

answer(RegisterNotification, (_, caller) => {
  run`UPDATE Device SET IsPushed = 1 WHERE MemberID = ${caller.memberId}`;
  return {};
});

answerEverybody(GetOneSignalAPPID, () => ({ OneSignalID: settings.pushAppId }));
