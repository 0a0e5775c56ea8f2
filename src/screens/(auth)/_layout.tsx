import { Stack } from 'expo-router';
import { headerGradient } from '@/kit';

/** The backdrop has the colour of the screens' own top, so that no light frame shows between two of them. */
const screenOptions = { headerShown: false, contentStyle: { backgroundColor: headerGradient.colors[0] } };

export default function AuthLayout() {
  return <Stack screenOptions={screenOptions} />;
}
