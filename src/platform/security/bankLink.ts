import { fromOtherApp } from '../device/otherApp';
import { hasNativeModule } from '../nativeModules';
import { withTimeLimit } from '../timeLimit';

/** Link reports that it has loaded, but never that it could not. */
const LOADING_MS = 30_000;

let linking = false;

/**
 * Lets the user sign in to a bank in Plaid Link. Gives the public token to exchange, or null when the user left
 * without linking; rejects when Link can't be shown.
 */
export async function linkBank(linkToken: string): Promise<string | null> {
  // A second session would take the listeners of the first, which would then never end.
  if (linking) return null;
  linking = true;
  try {
    return await runSession(linkToken);
  } finally {
    linking = false;
  }
}

async function runSession(token: string): Promise<string | null> {
  if (!hasNativeModule('ReactNativePlaidLinkSdk')) throw new Error('This build cannot link a bank.');
  const plaid: typeof import('react-native-plaid-link-sdk') = require('react-native-plaid-link-sdk');
  let finish: (publicToken: string | null) => void = () => {};
  const outcome = new Promise<string | null>((resolve) => {
    finish = resolve;
  });
  const loading = plaid.createPlaidLinkSession({
    token,
    onSuccess: ({ publicToken }) => finish(publicToken),
    onExit: () => finish(null),
    onEvent: () => {},
  });
  const session = await withTimeLimit(loading, LOADING_MS);
  if (!session) throw new Error('Bank linking did not load.');
  return fromOtherApp(async () => {
    await session.open();
    return outcome;
  });
}
