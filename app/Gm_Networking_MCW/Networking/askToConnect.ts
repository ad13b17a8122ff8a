/*
 * Connects, then words the message by whether the other member had asked first; a rejected connect
 * shows no success.
 */
import { connect } from '../../Gm_Networking_MCS/changeRelation';
import type { Person } from '../../Gm_Networking_MCS/people';
import { showFeedback } from '../../runtime/screens/feedback';

export async function askToConnect(person: Person): Promise<void> {
  await connect(person);
  showFeedback('success', person.IsAsked ? `You and ${person.FName} are connected.` : 'Request sent successfully');
}
