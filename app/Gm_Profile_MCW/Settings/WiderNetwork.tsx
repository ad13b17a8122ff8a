import { NetworkVisibility } from './NetworkVisibility';

export const WiderNetwork = () => <NetworkVisibility Iswidernetwork introduction="What everybody else sees of you." />;
