import { ChatListItem } from '../Gm_Chat_IS/chats';
import { localTable } from '../runtime/database/localTable';
import { long, record } from '../runtime/records/record';

/** Conversations that were opened on this phone. The server lists a conversation only once it has a message. */
export const OpenedChat = localTable('cht', record('OpenedChat', { Id: long, ...ChatListItem.fields }), { ofMember: true });
