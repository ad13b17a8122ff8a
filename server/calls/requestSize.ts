import { bodyLimit } from 'hono/body-limit';
import { CallFailed } from '../../app/runtime/calls/serverCall';

/** Lets no larger request through. */
export const upTo = (maxSize: number) =>
  bodyLimit({
    maxSize,
    onError: () => {
      throw new CallFailed('malformed', 'The request is too large');
    },
  });
