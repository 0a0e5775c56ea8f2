import { existsSync } from 'node:fs';

const isWebAddress = (text: string) => /^https?:\/\/[^\s/]+/.test(text);

function stop(text: string): never {
  process.stderr.write(`${text}\n`);
  process.exit(1);
}

/** Loads the settings of a build into the environment, and ends it where they can't work. */
export function loadSettings(): void {
  // The app's configuration is also read by tools that have not loaded the files yet; the environment wins over them.
  for (const file of ['.env.local', '.env']) if (existsSync(file)) process.loadEnvFile(file);
  const { EXPO_PUBLIC_API_URL: apiUrl = '', EXPO_PUBLIC_WEB_URL: webUrl = '' } = process.env;
  if (apiUrl !== 'self' && !isWebAddress(apiUrl)) {
    stop(
      `EXPO_PUBLIC_API_URL is "${apiUrl}": set it to the address of the API, such as https://api.example.com (see .env).`,
    );
  }
  if (!isWebAddress(webUrl)) {
    stop(
      `EXPO_PUBLIC_WEB_URL is "${webUrl}": set it to the address of the web site, such as https://www.example.com (see .env).`,
    );
  }
}
