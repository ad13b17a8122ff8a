import { NetworkVisibility } from './NetworkVisibility';

export const MyNetwork = () => <NetworkVisibility Iswidernetwork={false} introduction="What people you're connected to can see about you." />;
