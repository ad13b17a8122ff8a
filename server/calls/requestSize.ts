import { bodyLimit } from 'hono/body-limit';
import { CallFailed } from '../../app/runtime/calls/serverCall';

/** Rejects requests that are larger than `maxSize` bytes. */
export const upTo = (maxSize: number) =>
  bodyLimit({
    maxSize,
    onError: () => {
      throw new CallFailed('malformed', 'The request is too large');
    },
  });
