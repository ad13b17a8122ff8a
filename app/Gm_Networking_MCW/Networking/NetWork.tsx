import { useState } from 'react';
import type { Person } from '../../Gm_Networking_MCS/people';
import { countIn } from '../../runtime/questions/listState';
import { useVisitState } from '../../runtime/screens/visitState';
import { Segments } from '../../ui/frames/Segments';
import { CloseNetworkList } from './CloseNetworkList';
import { NewNetworkRequestList } from './NewNetworkRequestList';
import { PendingNetworkRequestList } from './PendingNetworkRequestList';
import { PopupNetworkOption } from './PopupNetworkOption';
import { useReceivedRequests } from './requests';
import { SchoolNetworkList } from './SchoolNetworkList';

interface NetWorkProps {
  /** The tab that is open at first: 0 for the school network, 1 for the close network, 2 for requests. */
  varActiveTab: number;
  MemberDetailsEvent(person: Person): void;
  /** A tap on somebody who hasn't answered the member's request yet. */
  PendingListEvent(person: Person): void;
  OpenChatMessageEvent(person: Person): Promise<void>;
  InviteEvent(): void;
}

const tabs = ['school', 'close', 'requests'] as const;

/** The member's school network, close network and requests. */
export function NetWork({ varActiveTab, MemberDetailsEvent, PendingListEvent, OpenChatMessageEvent, InviteEvent }: NetWorkProps) {
  const [tab, setTab] = useVisitState('network tab', tabs[varActiveTab] ?? 'school');
  const [chosen, choose] = useState<Person>();
  const requests = countIn(useReceivedRequests());
  const events = { ListOnclickEvent: MemberDetailsEvent, ShowPopupEvent: choose };
  return (
    <>
      <Segments
        label="Networks"
        segments={[
          { name: 'school', label: 'School Network' },
          { name: 'close', label: 'Close Network' },
          { name: 'requests', label: 'Requests', count: requests },
        ]}
        chosen={tab}
        onChoose={setTab}
      >
        {tab === 'school' && <SchoolNetworkList {...events} InviteEvent={InviteEvent} />}
        {tab === 'close' && <CloseNetworkList {...events} SchoolNetworkEvent={() => setTab('school')} />}
        {tab === 'requests' && (
          <>
            <NewNetworkRequestList ListEvent={MemberDetailsEvent} OpenChatMessageEvent={OpenChatMessageEvent} />
            <PendingNetworkRequestList ListEvent={PendingListEvent} />
          </>
        )}
      </Segments>
      {chosen && <PopupNetworkOption person={chosen} OpenChatEvent={OpenChatMessageEvent} ClosePopup={() => choose(undefined)} />}
    </>
  );
}
