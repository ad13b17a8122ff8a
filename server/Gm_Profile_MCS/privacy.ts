import type { SettingsListItem } from '../../app/Gm_Profile_IS/privacy';
import { GetSettings, UpdateSettings } from '../../app/Gm_Profile_MCS/serverActions';
import type { Given, Value } from '../../app/runtime/record';
import { answer } from '../answer';
import { all, run } from '../database';
import { everything } from '../people';
import { success } from '../replies';

answer(GetSettings, ({ UserID }, caller) => {
  caller.mustBe(UserID);
  const chosen = all<Given<Value<typeof SettingsListItem>>>`SELECT * FROM Privacy WHERE UserID = ${caller.memberId}`;
  const SettingsList = [false, true].map(
    (Iswidernetwork) =>
      chosen.find((choices) => Boolean(choices.Iswidernetwork) === Iswidernetwork) ?? { ...everything, UserID: caller.memberId, Iswidernetwork },
  );
  return { Response: success({ SettingsList }) };
});

answer(UpdateSettings, ({ Request }, caller) => {
  caller.mustBe(Request.Userid);
  const { Iswidernetwork, Profilepic, Aboutme, Currentcountry, Jobtitle, EmailID, Mobilenumber, Profileinfo, Acheivements } = Request;
  run`
    INSERT INTO Privacy (UserID, Iswidernetwork, Profilepic, Aboutme, Currentcountry, Jobtitle, EmailID, Mobilenumber, Profileinfo, Acheivements)
    VALUES (${caller.memberId}, ${Iswidernetwork}, ${Profilepic}, ${Aboutme}, ${Currentcountry}, ${Jobtitle}, ${EmailID}, ${Mobilenumber}, ${Profileinfo},
      ${Acheivements})
    ON CONFLICT (UserID, Iswidernetwork) DO UPDATE SET Profilepic = excluded.Profilepic, Aboutme = excluded.Aboutme,
      Currentcountry = excluded.Currentcountry, Jobtitle = excluded.Jobtitle, EmailID = excluded.EmailID, Mobilenumber = excluded.Mobilenumber,
      Profileinfo = excluded.Profileinfo, Acheivements = excluded.Acheivements, Updatedon = datetime('now')`;
  return { Response: success() };
});
