import { existsSync } from 'node:fs';

/** The settings that a build reads, checked before anything is built with them. */
export type Settings = {
  apiUrl: string;
  webUrl: string;
  pushProjectId: string;
  updatesUrl: string;
};

const isWebAddress = (text: string) => /^https?:\/\/[^\s/]+/.test(text);

function stop(text: string): never {
  process.stderr.write(`${text}\n`);
  process.exit(1);
}

export function readSettings(env: Record<string, string | undefined>): Settings {
  // The app's configuration is also read by tools that have not loaded the files yet; the environment wins over them.
  for (const file of ['.env.local', '.env']) if (existsSync(file)) process.loadEnvFile(file);
  const apiUrl = env.EXPO_PUBLIC_API_URL ?? '';
  const webUrl = env.EXPO_PUBLIC_WEB_URL ?? '';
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
  return {
    apiUrl,
    webUrl,
    pushProjectId: env.EXPO_PUBLIC_PUSH_PROJECT_ID ?? '',
    updatesUrl: env.TARVELO_UPDATES_URL ?? '',
  };
}
