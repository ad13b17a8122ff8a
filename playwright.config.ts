import { defineConfig, devices } from '@playwright/test';
import { findChromium } from './scripts/install.mjs';

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './e2e/prepareServers',
  fullyParallel: true,
  workers: '100%',
  // Prints what failed at the end, where it can't be overlooked.
  reporter: 'dot',
  // Generous, because a busy machine is slow. Real faults still show.
  timeout: 120_000,
  expect: { timeout: 30_000 },
  // To investigate a failure, add `--trace retain-on-failure`. It is off by default, because recording uses a lot of processor time.
  use: {
    ...devices['Pixel 7'],
    viewport: { width: 390, height: 844 },
    actionTimeout: 30_000,
    // Saves processor time: nobody looks at the pictures, and optimising WebAssembly doesn't pay off within a short test.
    deviceScaleFactor: 1,
    contextOptions: { reducedMotion: 'reduce' },
    launchOptions: { executablePath: findChromium(), args: ['--js-flags=--liftoff-only'] },
  },
});
