import { defineConfig, devices } from '@playwright/test';

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './e2e/buildApp.ts',
  reporter: 'list',
  forbidOnly: Boolean(process.env.CI),
  // What fails once on a busy machine is reported as flaky, what fails twice as a fault.
  retries: process.env.CI ? 1 : 0,
  // Each journey has a world of its own.
  fullyParallel: true,
  workers: '50%',
  timeout: 60_000,
  expect: { timeout: 15_000 },
  use: {
    ...devices['Pixel 7'],
    launchOptions: { executablePath: process.env.CHROMIUM_PATH },
    screenshot: 'only-on-failure',
  },
});
