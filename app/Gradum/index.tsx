import '@fontsource-variable/figtree/wght.css';
import '../ui/theme.css';
import { QueryClientProvider } from '@tanstack/react-query';
import { unstableSetRender } from 'antd-mobile';
import { createRoot } from 'react-dom/client';
import { RouterProvider } from 'react-router/dom';
import { readDeviceInformation } from '../platform/device';
import { watchNetwork } from '../platform/network';
import { openEncryptedDatabase } from '../runtime/encryptedDatabase';
import { prepareLocalTables } from '../runtime/localTable';
import { keepSession, readSession } from '../runtime/memberSession';
import { startRouter } from '../runtime/navigation';
import { queryClient } from '../runtime/queries';
import { connectTo } from '../runtime/serverCall';
import { flowErrorHandler } from './Common/handleError';
import { localTables } from './localTables';
import { OnApplicationReady } from './OnApplicationReady';
import { routes } from './routes';

const handleScreenError = flowErrorHandler('MainFlow_Phone');

addEventListener('unhandledrejection', (event) => handleScreenError(event.reason));

// Pop-ups that code opens, such as dialogs, draw themselves through this.
unstableSetRender((node, container) => {
  const root = createRoot(container);
  root.render(node);
  return async () => root.unmount();
});

connectTo({ address: import.meta.env.VITE_SERVER ?? '', readSession, keepSession });

openEncryptedDatabase()
  .then((database) => prepareLocalTables(database, localTables))
  .catch(handleScreenError);
watchNetwork().catch(handleScreenError);
readDeviceInformation().catch(handleScreenError);
OnApplicationReady().catch(handleScreenError);

createRoot(document.getElementById('root')!).render(
  <QueryClientProvider client={queryClient}>
    <RouterProvider router={startRouter(routes)} />
  </QueryClientProvider>,
);
