import { explained } from './mistakes';

// Comes before all other imports, because the database opens as soon as it is imported.
process.once('uncaughtException', (error) => {
  console.error(explained(error));
  process.exit(1);
});
