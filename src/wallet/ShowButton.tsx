import { useRouter } from 'expo-router';
import { Pressable, StyleSheet } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { colors, Maximize2 } from '@/kit';

/** At the end of a paper's row: the paper in full screen at a single tap, for an officer who waits at the window. */
export function ShowButton({ ulid, testID }: { ulid: string; testID: string }) {
  const { t } = useTexts();
  const router = useRouter();
  return (
    <Pressable
      role="button"
      aria-label={t('cab.show')}
      onPress={() => router.navigate({ pathname: '/wallet/view', params: { ulid } })}
      style={({ pressed }) => [styles.area, pressed && styles.pressed]}
      testID={testID}
    >
      <Maximize2 size={20} color={colors.accentPurple} strokeWidth={2} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // The icon ends where the row does.
  area: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center', marginRight: -14 },
  pressed: { opacity: 0.6 },
});
