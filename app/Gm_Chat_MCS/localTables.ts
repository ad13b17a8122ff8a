import { ChatListItem } from '../Gm_Chat_IS/chats';
import { localTable } from '../runtime/database/localTable';
import { long, record } from '../runtime/records/record';

/** Conversations as whoever has opened them knows them: the server lists one from its first message on. */
export const OpenedChat = localTable('cht', record('OpenedChat', { Id: long, ...ChatListItem.fields }), { ofMember: true });
