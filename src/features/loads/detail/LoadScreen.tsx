import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useRefreshOnFocus } from '@/core/api/useRefreshOnFocus';
import { AppHeader } from '@/core/screen/AppHeader';
import { FailedRead } from '@/core/screen/FailedRead';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, colors, Screen, spacing } from '@/kit';
import { loadsKeys } from '../keys';
import { useLoad } from '../queries';
import type { Load } from '../records';
import { ACTION_BAR_HEIGHT } from '../stops/LoadActionBar';
import { FAB_REACH } from './AddDocumentFab';

type LoadScreenProps = {
  ulid: string;
  title: (load: Load) => string;
  children: (load: Load) => ReactNode;
  /** Floats over the content. */
  floating: (load: Load) => ReactNode;
};

/** What the screens of a load and of a leg share: a record that is known stays in view, whatever becomes of a reading. */
export function LoadScreen({ ulid, title, children, floating }: LoadScreenProps) {
  const { t } = useTexts();
  const close = useCloseScreen();
  useRefreshOnFocus(loadsKeys.detail(ulid));
  const { data: load, isPending, refetch } = useLoad(ulid);
  return (
    <Screen>
      <AppHeader title={load ? title(load) : t('loads.detailTitle')} onBack={close} />
      {load ? (
        <>
          <ContentSheet contentStyle={[styles.content, load.trip ? null : styles.underFab]}>
            {children(load)}
          </ContentSheet>
          {floating(load)}
        </>
      ) : (
        <View style={styles.instead}>
          {isPending && ulid ? (
            <ActivityIndicator color={colors.accentPurple} />
          ) : (
            <FailedRead title={t('loads.detailError')} onRetry={refetch} />
          )}
        </View>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.screen, paddingBottom: ACTION_BAR_HEIGHT + spacing.screen },
  // The button stands on the bar, and the last row keeps clear of both.
  underFab: { paddingBottom: ACTION_BAR_HEIGHT + FAB_REACH + spacing.screen },
  instead: { flex: 1, justifyContent: 'center' },
});
