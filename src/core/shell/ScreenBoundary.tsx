/*
 * Gives a screen a query client of its own and catches what fails while it is drawn. The client is
 * the outer layer, so the screen shown instead after a failure reads through the same one.
 */
import { QueryClientContext, useQueryClient } from '@tanstack/react-query';
import { type ReactNode, useState } from 'react';
import { doorTo } from '@/core/api/screenDoors';
import { AppHeader } from '@/core/screen/AppHeader';
import { Boundary } from '@/core/screen/Boundary';
import { FailedRead } from '@/core/screen/FailedRead';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTexts } from '@/i18n/i18n';
import { Card, ContentSheet, Screen } from '@/kit';

/** Around a whole screen. */
export const ScreenBoundary = ({ children }: { children: ReactNode }) => (
  <OwnRecords>
    <Boundary instead={(failure, retry) => <FailedScreen failure={failure} onRetry={retry} />}>{children}</Boundary>
  </OwnRecords>
);

/** What is typed in a screen protects the records that are read there, and no others. */
function OwnRecords({ children }: { children: ReactNode }) {
  const client = useQueryClient();
  // Made once for as long as the screen is mounted. A new door at each render would change the
  // context's value and draw everything that reads it again.
  const [door] = useState(() => doorTo(client));
  return <QueryClientContext value={door}>{children}</QueryClientContext>;
}

function FailedScreen({ failure, onRetry }: { failure: unknown; onRetry: () => unknown }) {
  const { t } = useTexts();
  // The failed screen's own header is gone with it, so this one has to offer the way out.
  const close = useCloseScreen();
  return (
    <Screen>
      <AppHeader title={t('common.appName')} onBack={close} />
      <ContentSheet>
        <Card>
          <FailedRead error={failure} onRetry={onRetry} />
        </Card>
      </ContentSheet>
    </Screen>
  );
}
