/*
 * Hosts the form for a new inspection report. The screen closes when the form reports its entry as
 * queued, and scrolls to the top when the form reports a mistake.
 */
import { useCallback, useRef } from 'react';
import type { ScrollView } from 'react-native';
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { DvirForm } from '@/features/equipment/dvir/DvirForm';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen } from '@/kit';

export default function NewDvirScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const scroll = useRef<ScrollView>(null);
  // Keeps the same identity over renders, as it reads the ref only when called. Before the sheet
  // has mounted, the call does nothing.
  const showTop = useCallback(() => scroll.current?.scrollTo({ y: 0 }), []);
  return (
    <Screen>
      <AppHeader title={t('dvir.new')} onBack={close} aboveSheet />
      <ContentSheet variant="sheet" keyboardAware scrollRef={scroll}>
        <DvirForm onQueued={close} onMistake={showTop} />
      </ContentSheet>
    </Screen>
  );
}
