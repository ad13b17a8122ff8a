// What waits on the phone to be sent names its action by the address alone, so the app knows all of them from its start on.
import.meta.glob('../*/serverActions.ts', { eager: true });
