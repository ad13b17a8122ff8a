import type { FunctionComponent } from 'react';
import type { ChosenAccount } from '../platform/accountChooser';

/** This app's id at the provider, and a random text that the provider's answer must repeat. */
interface Asked {
  clientId: string;
  nonce: string;
}

/** The login with one provider. Every provider has a web page for it, and some phones have a shorter way. */
export interface Connector {
  /** The provider's name on the server. */
  Provider: string;
  Mark: FunctionComponent;
  /** Whether this phone offers the provider. By default, every phone does. */
  isOffered?(): boolean;
  /** Lets the member choose one of the phone's own accounts. If it returns `undefined`, the web page opens instead. */
  choose?(asked: Asked): Promise<ChosenAccount | undefined>;
}
