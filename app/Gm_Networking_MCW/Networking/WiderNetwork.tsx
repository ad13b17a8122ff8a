/*
 * Switches between a list of all members and the pending requests, and lays the options popup over
 * either. Choosing a person in the first list sets chosen, which opens the popup; closing it
 * clears chosen again.
 */
import { useState } from 'react';
import type { Person } from '../../Gm_Networking_MCS/people';
import { countIn } from '../../runtime/questions/listState';
import { useVisitState } from '../../runtime/screens/visitState';
import { Segments } from '../../ui/frames/Segments';
import { NewNetworkRequestList } from './NewNetworkRequestList';
import { PendingNetworkRequestList } from './PendingNetworkRequestList';
import { PopupNetworkOption } from './PopupNetworkOption';
import { useReceivedRequests } from './requests';
import { WiderNetworkList } from './WiderNetworkList';

interface WiderNetworkProps {
  /** The tab that is open at first: 0 for everybody, 1 for pending requests. */
  varActiveTab: number;
  MemberDetailsEvent(person: Person): void;
  /**
   * Goes to the new requests alone. The popup isn't given it, so its options have no "Send
   * Message" row here.
   */
  OpenChatMessageEvent(person: Person): Promise<void>;
  InviteEvent(): void;
}

/** Everybody on Gradum, and pending requests. */
export function WiderNetwork({ varActiveTab, MemberDetailsEvent, OpenChatMessageEvent, InviteEvent }: WiderNetworkProps) {
  // A varActiveTab of 1 starts on the pending tab; every other number starts on all.
  const [tab, setTab] = useVisitState('wider network tab', varActiveTab === 1 ? 'pending' : 'all');
  const [chosen, choose] = useState<Person>();
  // Counted here and not inside the pending tab, so that the number is on the tab while the other
  // list is open.
  const requests = countIn(useReceivedRequests());
  return (
    <>
      <Segments
        label="Wider network"
        segments={[
          { name: 'all', label: 'All' },
          { name: 'pending', label: 'Pending', count: requests },
        ]}
        chosen={tab}
        onChoose={setTab}
      >
        {tab === 'all' ? (
          <WiderNetworkList ListOnclickEvent={MemberDetailsEvent} ShowPopupEvent={choose} InviteEvent={InviteEvent} />
        ) : (
          <>
            <NewNetworkRequestList ListEvent={MemberDetailsEvent} OpenChatMessageEvent={OpenChatMessageEvent} />
            <PendingNetworkRequestList ListEvent={MemberDetailsEvent} />
          </>
        )}
      </Segments>
      {chosen && <PopupNetworkOption person={chosen} ClosePopup={() => choose(undefined)} />}
    </>
  );
}
