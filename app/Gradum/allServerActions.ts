// Deeds in the outbox store only the address of their action, so all actions must be loaded from the start.
import.meta.glob('../*/serverActions.ts', { eager: true });
