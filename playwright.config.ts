import { defineConfig, devices } from '@playwright/test';
import { findChromium } from './scripts/install.mjs';

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './e2e/prepareServers',
  fullyParallel: true,
  workers: '100%',
  reporter: 'line',
  // A busy machine is slow; a fault shows itself all the same.
  timeout: 120_000,
  expect: { timeout: 30_000 },
  // To hunt a fault, add `--trace retain-on-failure`. Recording takes the processor nearly as long as the tests do.
  use: {
    ...devices['Pixel 7'],
    viewport: { width: 390, height: 844 },
    actionTimeout: 30_000,
    // A program that runs for seconds is not worth compiling twice, nor a picture that nobody looks at, drawing finely.
    deviceScaleFactor: 1,
    contextOptions: { reducedMotion: 'reduce' },
    launchOptions: { executablePath: findChromium(), args: ['--js-flags=--liftoff-only'] },
  },
});
