import { defineConfig, devices } from '@playwright/test';
import { findChromium } from './scripts/install.mjs';

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './e2e/prepareServers',
  fullyParallel: true,
  workers: '100%',
  reporter: 'line',
  // Generous, because a busy machine is slow. Real faults still show.
  timeout: 120_000,
  expect: { timeout: 30_000 },
  // To investigate a failure, add `--trace retain-on-failure`. It isn't on by default because recording uses nearly as much processor time as the tests.
  use: {
    ...devices['Pixel 7'],
    viewport: { width: 390, height: 844 },
    actionTimeout: 30_000,
    // The browser runs for only a few seconds, so optimising its code or drawing in high resolution isn't worth it.
    deviceScaleFactor: 1,
    contextOptions: { reducedMotion: 'reduce' },
    launchOptions: { executablePath: findChromium(), args: ['--js-flags=--liftoff-only'] },
  },
});
