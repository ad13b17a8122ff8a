import { EventSearch } from '../../app/Gm_Events_IS/events';
import * as actions from '../../app/Gm_Events_MCS/serverActions';
import { answer } from '../calls/answer';
import { demand, outcomeOf, success } from '../calls/replies';
import { findEvents, register, setSaved } from '../community/events';
import { isEmail } from '../community/personalData';

answer(actions.getAllEvents, ({ pgno }, caller) => ({ Response: success({ EventList: findEvents(caller, pgno, EventSearch.make()) }) }));

answer(actions.FindEvents, ({ pgno, Search }, caller) => ({ Response: success({ EventList: findEvents(caller, pgno, Search) }) }));

answer(actions.SaveEvent, ({ Request: { EventID } }, caller) => ({ Response: outcomeOf(() => setSaved(caller.memberId, EventID, true)) }));

answer(actions.Remove_SaveEvent, ({ Request: { EventID } }, caller) => ({ Response: outcomeOf(() => setSaved(caller.memberId, EventID, false)) }));

answer(actions.RegisterEvent, ({ Request }, caller) => {
  const [Name, Email, Mobile] = [Request.Name, Request.Email, Request.Mobileno].map((text) => text.trim()) as [string, string, string];
  const Response = outcomeOf(() => {
    demand(Name, 'Please enter your name.');
    demand(isEmail(Email), 'Please check your e-mail address.');
    register(caller.memberId, Request.EventID, { Name, Email, Mobile });
  });
  return { Response };
});
