import { NetworkVisibility } from './NetworkVisibility';

export const MyNetwork = () => <NetworkVisibility Iswidernetwork={false} introduction="What people in your own network see of you." />;
