import crypto from 'node:crypto';
import { syncBuiltinESMExports } from 'node:module';

// Tests sign in hundreds of times, and none of them tries to guess a password.
const { scrypt } = crypto;
crypto.scrypt = (password, salt, length, cost, done) => scrypt(password, salt, length, { ...cost, p: 1 }, done);
syncBuiltinESMExports();
