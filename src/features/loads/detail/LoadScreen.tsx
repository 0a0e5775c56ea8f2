import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRefreshOnFocus } from '@/core/api/useRefreshOnFocus';
import { AppHeader } from '@/core/screen/AppHeader';
import { FailedRead } from '@/core/screen/FailedRead';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, colors, Screen, spacing } from '@/kit';
import { loadsKeys } from '../keys';
import { useLoad } from '../queries';
import type { Load } from '../records';

/** The highest of what floats. */
const ROW_HEIGHT = 68;

type LoadScreenProps = {
  ulid: string;
  title: (load: Load) => string;
  children: (load: Load) => ReactNode;
  /** Floats over the content in one row at the foot, so that it covers nothing further up. */
  floating: (load: Load) => ReactNode;
};

/** What the screens of a load and of a leg share: a record that is known stays in view without signal. */
export function LoadScreen({ ulid, title, children, floating }: LoadScreenProps) {
  const { t } = useTexts();
  const close = useCloseScreen();
  const foot = Math.max(useSafeAreaInsets().bottom - 14, 20);
  useRefreshOnFocus(loadsKeys.detail(ulid));
  const { data: load, error, isPending, refetch } = useLoad(ulid);
  return (
    <Screen>
      <AppHeader title={load ? title(load) : t('loads.detailTitle')} onBack={close} />
      {load ? (
        <>
          <ContentSheet contentStyle={{ gap: spacing.screen, paddingBottom: foot + ROW_HEIGHT + spacing.xl }}>
            {children(load)}
          </ContentSheet>
          <View style={[styles.floating, { bottom: foot }]}>{floating(load)}</View>
        </>
      ) : (
        <View style={styles.instead}>
          {isPending && ulid ? (
            <ActivityIndicator color={colors.accentPurple} />
          ) : (
            <FailedRead title={t('loads.detailError')} error={error} onRetry={refetch} />
          )}
        </View>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  floating: {
    position: 'absolute',
    left: 14,
    right: 14,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: spacing.sm,
    pointerEvents: 'box-none',
  },
  instead: { flex: 1, justifyContent: 'center' },
});
