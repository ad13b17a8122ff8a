import type { PostAct, PostAudience, SettingsListItem } from '../../app/Gm_Profile_IS/privacy';
import { GetPostAudiences, GetSettings, UpdatePostAudience, UpdateSettings } from '../../app/Gm_Profile_MCS/serverActions';
import type { Given, Value } from '../../app/runtime/records/record';
import { answer } from '../calls/answer';
import { completed } from '../calls/completed';
import { success } from '../calls/replies';
import { usualChoices } from '../community/people';
import { all, one, run } from '../database';

answer(GetSettings, (_, caller) => {
  const chosen = all<Given<Value<typeof SettingsListItem>>>`SELECT * FROM Privacy WHERE UserID = ${caller.memberId}`;
  const SettingsList = [false, true].map(
    (Iswidernetwork) =>
      chosen.find((choices) => Boolean(choices.Iswidernetwork) === Iswidernetwork) ?? {
        ...usualChoices(Iswidernetwork),
        UserID: caller.memberId,
        Iswidernetwork,
      },
  );
  return { Response: success({ SettingsList }) };
});

answer(UpdateSettings, ({ Request }, { memberId }) => {
  const chosen = one`SELECT * FROM Privacy WHERE UserID = ${memberId} AND Iswidernetwork = ${Request.Iswidernetwork}`;
  const choices = completed(chosen ?? usualChoices(Request.Iswidernetwork), Request);
  const { Iswidernetwork, Profilepic, Aboutme, Currentcountry, Jobtitle, EmailID, Mobilenumber, Profileinfo, Acheivements, Address } = choices;
  run`
    INSERT INTO Privacy (UserID, Iswidernetwork, Profilepic, Aboutme, Currentcountry, Jobtitle, EmailID, Mobilenumber, Profileinfo, Acheivements, Address)
    VALUES (${memberId}, ${Iswidernetwork}, ${Profilepic}, ${Aboutme}, ${Currentcountry}, ${Jobtitle}, ${EmailID}, ${Mobilenumber}, ${Profileinfo},
      ${Acheivements}, ${Address})
    ON CONFLICT (UserID, Iswidernetwork) DO UPDATE SET Profilepic = excluded.Profilepic, Aboutme = excluded.Aboutme,
      Currentcountry = excluded.Currentcountry, Jobtitle = excluded.Jobtitle, EmailID = excluded.EmailID, Mobilenumber = excluded.Mobilenumber,
      Profileinfo = excluded.Profileinfo, Acheivements = excluded.Acheivements, Address = excluded.Address, Updatedon = datetime('now')`;
  return { Response: success() };
});

type Audience = Given<Value<typeof PostAudience>>;

const audienceOf = (memberId: number, Act: PostAct): Audience =>
  one<Audience>`SELECT * FROM PostAudience WHERE MemberID = ${memberId} AND Act = ${Act}` ?? {
    Act,
    IsCloseNetwork: true,
    IsSchoolNetwork: true,
    IsWiderNetwork: true,
  };

answer(GetPostAudiences, (_, { memberId }) => ({ Audiences: [audienceOf(memberId, 'see'), audienceOf(memberId, 'tag')] }));

answer(UpdatePostAudience, ({ Request }, { memberId }) => {
  const { Act, IsCloseNetwork, IsSchoolNetwork, IsWiderNetwork } = completed(audienceOf(memberId, Request.Act), Request);
  run`
    INSERT OR REPLACE INTO PostAudience (MemberID, Act, IsCloseNetwork, IsSchoolNetwork, IsWiderNetwork)
    VALUES (${memberId}, ${Act}, ${IsCloseNetwork}, ${IsSchoolNetwork}, ${IsWiderNetwork})`;
  return {};
});
