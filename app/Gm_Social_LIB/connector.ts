import type { FunctionComponent } from 'react';
import type { ChosenAccount } from '../platform/accountChooser';

/** How the provider knows this app, and the word that its answer must repeat. */
interface Asked {
  clientId: string;
  nonce: string;
}

/** The way to one provider's accounts. All of them lead over its page, and some phones have a shorter way. */
export interface Connector {
  /** As the server calls it. */
  Provider: string;
  Mark: FunctionComponent;
  /** Where it is not for every phone. */
  isOffered?(): boolean;
  /** Has the phone itself tell whose account it is. Gives nothing where it cannot. */
  choose?(asked: Asked): Promise<ChosenAccount | undefined>;
}
