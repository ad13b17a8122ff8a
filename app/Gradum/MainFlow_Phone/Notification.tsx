import { useEffect, useEffectEvent, useState } from 'react';
import { type Chat, chats, GetMyChat } from '../../Gm_Chat_MCS/chats';
import type { NotificationType } from '../../Gm_Feeds_IS/notifications';
import { PostWithComments } from '../../Gm_Feeds_MCW/Feeds/PostWithComments';
import { Notificationlist } from '../../Gm_Feeds_MCW/Notification/Notificationlist';
import { lastAnswer } from '../../runtime/questions/answer';
import { thisVisit } from '../../runtime/screens/navigation';
import type { PropsOf } from '../../runtime/screens/screenTable';
import { useVisitMemory } from '../../runtime/screens/visitState';
import { Layout } from '../Common/Layout';
import { tracked } from '../FireBaseEventLog';
import { openConversation } from '../openConversation';
import { openMember } from '../openMember';
import { openScreen, type Screens } from '../screens';
import { useMentoring } from '../useMentoring';

const openProfile = tracked('click_memberdetail_event', openMember);

/**
 * Opens the conversation, even offline, or the list of chats if the member has deleted it. If the phone knows the conversation, this
 * doesn't wait for the server.
 */
async function openChat(ChatID: number): Promise<void> {
  const isStillHere = thisVisit();
  const isIn = (listed: Chat[] = []) => listed.some((chat) => chat.ChatID === ChatID && chat.LastMessage);
  const isThere = isIn(await lastAnswer(chats)) || (await GetMyChat().then(isIn, () => true));
  if (isStillHere()) await (isThere ? openConversation({ ChatID }) : openScreen('Chat'));
}

export function Notification({ Module, ReferenceID }: PropsOf<Screens['Notification']>) {
  const [PostID, showPost] = useState(0);

  /** Where each type of notification leads. `id` is the id of what it is about. */
  const ways: Record<NotificationType, (id: number) => void | Promise<void>> = {
    Like: showPost,
    Comment: showPost,
    Tag: showPost,
    Request: () => openScreen('NetworkType', { varActiveTab: 2 }),
    Network: (UserID) => openProfile({ UserID }),
    Group: (GroupID) => openScreen('GroupDetails', { GroupID }),
    Chat: openChat,
    Event: (EventID) => openScreen('EventDetail', { EventID }),
    News: (NewsID) => openScreen('NewsView', { NewsID }),
    Mentoring: useMentoring(1),
  };
  const open = (type: string, id: number) => ways[type as NotificationType]?.(id);

  // Open the tapped notification only once: a member who comes back wants to see the others.
  const { recall, keep } = useVisitMemory<boolean>('led on');
  const leadOn = useEffectEvent(() => {
    if (recall()) return;
    keep(true);
    void open(Module, ReferenceID);
  });
  useEffect(() => leadOn(), []);

  return (
    <Layout Title="Notifications">
      <Notificationlist NotificationEvent={({ Type, ReferenceID }) => open(Type, ReferenceID)} />
      {PostID > 0 && <PostWithComments PostID={PostID} MemberEvent={openProfile} ClosePopup={() => showPost(0)} />}
    </Layout>
  );
}
