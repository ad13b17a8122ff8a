import crypto from 'node:crypto';
import { syncBuiltinESMExports } from 'node:module';

// Makes password hashing faster: tests sign in hundreds of times, and nobody attacks their passwords.
const { scrypt } = crypto;
crypto.scrypt = (password, salt, length, cost, done) => scrypt(password, salt, length, { ...cost, p: 1 }, done);
syncBuiltinESMExports();
