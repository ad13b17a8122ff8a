import type { FunctionComponent } from 'react';
import type { ChosenAccount } from '../platform/accountChooser';

/** This app's id at the provider, and the random word that the provider's answer must repeat. */
interface Asked {
  clientId: string;
  nonce: string;
}

/** How to log in with one provider. All of them have a web page for it, and some phones have a shorter way. */
export interface Connector {
  /** The provider's name on the server. */
  Provider: string;
  Mark: FunctionComponent;
  /** Leave it out if every phone offers this provider. */
  isOffered?(): boolean;
  /** Lets the phone itself identify the account. Returns `undefined` if it can't. */
  choose?(asked: Asked): Promise<ChosenAccount | undefined>;
}
