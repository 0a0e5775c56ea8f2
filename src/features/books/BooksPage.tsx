/*
 * Frames a screen with a header, whose title is given as a text key and translated here, and
 * stacks the children in the sheet below it.
 */
import type { ReactNode } from 'react';
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { type TextKey, useTexts } from '@/i18n/i18n';
import { ContentSheet, layout, Screen } from '@/kit';

/** A screen of cards under a title and the way back. */
export function BooksPage({ title, children }: { title: TextKey; children: ReactNode }) {
  const { t } = useTexts();
  return (
    <Screen>
      <AppHeader title={t(title)} onBack={useCloseScreen()} />
      <ContentSheet contentStyle={layout.stack}>{children}</ContentSheet>
    </Screen>
  );
}
