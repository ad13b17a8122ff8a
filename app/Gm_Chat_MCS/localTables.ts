import { ChatListItem } from '../Gm_Chat_IS/chats';
import { localTable } from '../runtime/database/localTable';
import { boolean, dateTime, long, record, text } from '../runtime/records/record';

const moduleCode = 'cht';

/** A message that the server has not confirmed yet. It stays on the phone until then, also when the app is closed. */
export const OutgoingMessage = localTable(
  moduleCode,
  record('OutgoingMessage', {
    Id: long,
    ConversationID: long,
    DraftID: text,
    Message: text,
    SentOn: dateTime,
    /** Why it could not be sent; the empty text while it is on its way. */
    Fault: text,
    /** The server said no, so only the member tries again. */
    IsRefused: boolean,
  }),
  { ofMember: true },
);

/** Conversations as whoever has opened them knows them: the server lists one from its first message on. */
export const OpenedChat = localTable(moduleCode, record('OpenedChat', { Id: long, ...ChatListItem.fields }), { ofMember: true });
