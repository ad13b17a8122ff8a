import '../../app/ui/theme.css';
import { QueryClientProvider } from '@tanstack/react-query';
import { memo, useState } from 'react';
import { createRoot } from 'react-dom/client';
import { MemoryRouter } from 'react-router';
import { watchNetwork } from '../../app/platform/network';
import { MemberSession } from '../../app/runtime/calls/memberSession';
import { CallFailed } from '../../app/runtime/calls/serverCall';
import { openEncryptedDatabase } from '../../app/runtime/database/encryptedDatabase';
import { prepareLocalTables } from '../../app/runtime/database/localTable';
import { changeRows } from '../../app/runtime/deeds/changeRows';
import { KeptAnswer } from '../../app/runtime/questions/kept';
import { useList } from '../../app/runtime/questions/list';
import { queryClient } from '../../app/runtime/questions/queries';
import { refreshShown } from '../../app/runtime/questions/refreshShown';
import { boolean, long, record, text, type Value } from '../../app/runtime/records/record';
import { ActionButton } from '../../app/ui/buttons/ActionButton';
import { Card } from '../../app/ui/frames/Card';
import { ListRow } from '../../app/ui/lists/ListRow';
import { LongList } from '../../app/ui/lists/LongList';
import { StatedList } from '../../app/ui/lists/StatedList';
import { Portrait } from '../../app/ui/pictures/Picture';

// Two lists like the app's lists of members, with the same kind of row. The test answers their requests.

const Neighbour = record('Neighbour', { ID: long, Name: text, IsConnected: boolean });

async function ask(path: string) {
  const response = await fetch(path).catch(() => undefined);
  if (!response?.ok) throw new CallFailed('unreachable', path);
  return response.json();
}

const connect = ({ ID }: Value<typeof Neighbour>) =>
  changeRows(
    Neighbour,
    (one) => (one.ID === ID ? { ...one, IsConnected: true } : one),
    () => ask(`/connect/${ID}`),
  ).catch(() => {});

/** Memoised: redrawn only if its record changes, however long the list is. */
const NeighbourRow = memo(({ neighbour }: { neighbour: Value<typeof Neighbour> }) => (
  <ListRow
    picture={<Portrait picture="" name={neighbour.Name} />}
    title={neighbour.Name}
    detail={neighbour.IsConnected ? 'Connected' : 'Harbour View · 2016'}
    action={
      <ActionButton look="pill" onClick={() => connect(neighbour)} label={`Connect with ${neighbour.Name}`}>
        Connect
      </ActionButton>
    }
  />
));

function Neighbours({ street }: { street: string }) {
  const neighbours = useList({ name: street, row: Neighbour, key: 'ID', ask: (page) => ask(`/neighbours/${street}/${page}`) });
  return (
    <section aria-label={street}>
      <StatedList list={neighbours} empty="Nobody lives here.">
        {(rows) => (
          <Card isPadded={false}>
            <LongList rows={rows}>{(one) => <NeighbourRow key={one.ID} neighbour={one} />}</LongList>
          </Card>
        )}
      </StatedList>
    </section>
  );
}

function Streets() {
  const [street, setStreet] = useState('Long Road');
  return (
    <>
      <nav style={{ position: 'sticky', top: 0, zIndex: 1 }}>
        {['Long Road', 'Short Lane'].map((name) => (
          <button key={name} type="button" onClick={() => setStreet(name)}>
            {name}
          </button>
        ))}
        <button type="button" onClick={refreshShown}>
          Refresh
        </button>
      </nav>
      <Neighbours key={street} street={street} />
    </>
  );
}

await prepareLocalTables(await openEncryptedDatabase(), [KeptAnswer, MemberSession]);
void watchNetwork();
createRoot(document.getElementById('root')!).render(
  <QueryClientProvider client={queryClient}>
    <MemoryRouter>
      <Streets />
    </MemoryRouter>
  </QueryClientProvider>,
);
