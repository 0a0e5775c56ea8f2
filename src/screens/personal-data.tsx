import { Redirect } from 'expo-router';

/** Links of old lead here. */
export default function PersonalDataRedirect() {
  return <Redirect href="/profile" />;
}
