// A deed that is waiting to be sent stores only the endpoint of its server action, so all actions must be loaded from the start.
import.meta.glob('../*/serverActions.ts', { eager: true });
