import { EventSearch } from '../../app/Gm_Events_IS/events';
import { longestEmail, longestMobileno, longestName } from '../../app/Gm_Events_MCS/registrationLimits';
import * as actions from '../../app/Gm_Events_MCS/serverActions';
import { ValidateTextData } from '../../app/Gm_Profile_MCS/ValidateTextData';
import { answer, answerOnce } from '../answer';
import { findEvents, register, setSaved } from '../events';
import { demand, outcomeOf, success } from '../replies';

answer(actions.getAllEvents, ({ pgno }, caller) => ({ Response: success({ EventList: findEvents(caller, pgno, EventSearch.make()) }) }));

answer(actions.FindEvents, ({ pgno, Search }, caller) => ({ Response: success({ EventList: findEvents(caller, pgno, Search) }) }));

answer(actions.SaveEvent, ({ Request: { EventID } }, caller) => ({ Response: outcomeOf(() => setSaved(caller.memberId, EventID, true)) }));

answer(actions.Remove_SaveEvent, ({ Request: { EventID } }, caller) => ({ Response: outcomeOf(() => setSaved(caller.memberId, EventID, false)) }));

answerOnce(actions.RegisterEvent, ({ Request }, caller) => {
  const [Name, Email, Mobile] = [Request.Name, Request.Email, Request.Mobileno].map((text) => text.trim()) as [string, string, string];
  const Response = outcomeOf(() => {
    demand(Name && Name.length <= longestName, `Please write a name of at most ${longestName} characters.`);
    demand(Email.length <= longestEmail && ValidateTextData(Email, 'e-mail address').IsValid, 'Please check your e-mail address.');
    demand(Mobile.length <= longestMobileno, 'Please check your mobile number.');
    register(caller.memberId, Request.EventID, { Name, Email, Mobile });
  });
  return { Response };
});
