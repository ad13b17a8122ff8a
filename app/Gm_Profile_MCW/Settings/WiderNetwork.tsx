import { NetworkVisibility } from './NetworkVisibility';

export const WiderNetwork = () => <NetworkVisibility Iswidernetwork introduction="What everyone else can see about you." />;
