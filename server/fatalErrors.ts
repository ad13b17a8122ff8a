import { explained } from './mistakes';

// Must be imported first, because the database opens during its own import.
process.once('uncaughtException', (error) => {
  console.error(explained(error));
  process.exit(1);
});
