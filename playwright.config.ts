import { defineConfig, devices } from '@playwright/test';

// Its own port, so that the journeys run beside an open `npm start`.
const baseURL = 'http://localhost:8190';

export default defineConfig({
  testDir: 'e2e',
  reporter: 'list',
  forbidOnly: Boolean(process.env.CI),
  use: {
    ...devices['Pixel 7'],
    baseURL,
    launchOptions: { executablePath: process.env.CHROMIUM_PATH ?? 'chromium' },
  },
  webServer: { command: 'node dev/serve.ts --port 8190', url: baseURL, timeout: 300_000 },
});
