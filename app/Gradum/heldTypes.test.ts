import { expect, test } from 'vitest';
import * as chats from '../Gm_Chat_IS/chats';
import * as news from '../Gm_CMS_IS/news';
import * as groups from '../Gm_Networking_IS/groups';
import * as masters from '../Gm_Profile_IS/masters';
import * as preLogin from '../Gm_Profile_IS/preLogin';
import * as privacy from '../Gm_Profile_IS/privacy';
import * as profile from '../Gm_Profile_IS/profile';
import { heldTypes } from './heldTypes';

// A record in the wrong place would change the numbers of all types after it.
test.each([
  ['Gm_Networking_MCS', { Datum9: profile.Datum8, Datum19: groups.Datum18, Result20: groups.Result19 }],
  ['Gm_Networking_MCW', { Datum17: chats.Datum2, Datum24: groups.Datum18, Result15: masters.Result, Result25: groups.Result19 }],
  ['Gm_Profile_MCS', { Result6: news.Result3, Result9: privacy.Result7, Result12: preLogin.Result11 }],
  ['Gradum', { Result2: masters.Result }],
])('%s numbers records that share a name', (module, structures) => {
  for (const [name, structure] of Object.entries(structures)) expect(heldTypes[module]?.[`${name}List`]?.item, name).toBe(structure);
});
