import { Redirect } from 'expo-router';

/** Notices about a paper that runs out lead here. */
export default function WalletIndexRedirect() {
  return <Redirect href="/documents" />;
}
