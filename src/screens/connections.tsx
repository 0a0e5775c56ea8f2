/*
 * Lists the user's connections and opens a sheet to recommend one of them. The list hands the
 * chosen connection up to this screen, which passes it on to the sheet.
 */
import { useState } from 'react';
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { ConnectionList } from '@/features/careers/network/connections/ConnectionList';
import { RecommendSheet } from '@/features/careers/network/connections/RecommendSheet';
import type { Connection } from '@/features/careers/network/records';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen, spacing } from '@/kit';

export default function ConnectionsScreen() {
  const { t } = useTexts();
  // Null while no connection is chosen. The sheet stays mounted either way, so this value alone
  // tells it whom it is for, and closing must set it back to null.
  const [chosen, setChosen] = useState<Connection | null>(null);
  return (
    <Screen>
      <AppHeader title={t('connections.title')} onBack={useCloseScreen()} aboveSheet />
      <ContentSheet variant="sheet" contentStyle={{ gap: spacing.lg }}>
        <ConnectionList onRecommend={setChosen} />
      </ContentSheet>
      <RecommendSheet connection={chosen} onClose={() => setChosen(null)} />
    </Screen>
  );
}
