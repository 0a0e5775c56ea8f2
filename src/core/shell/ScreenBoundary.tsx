import { QueryClientContext, useQueryClient } from '@tanstack/react-query';
import { Component, type ReactNode, useState } from 'react';
import { doorTo } from '@/core/api/queryClient';
import { AppHeader } from '@/core/screen/AppHeader';
import { FailedRead } from '@/core/screen/FailedRead';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTexts } from '@/i18n/i18n';
import { Card, ContentSheet, Screen } from '@/kit';

/** Shows a failure in place of a screen that can't be drawn. Without it React takes the whole app down. */
export class ScreenBoundary extends Component<{ children: ReactNode }, { failure: unknown }> {
  override state = { failure: null };

  // Whatever is thrown must count, also nothing at all.
  static getDerivedStateFromError = (error: unknown) => ({ failure: error ?? new Error() });

  override render() {
    const { failure } = this.state;
    if (failure === null) return <OwnRecords>{this.props.children}</OwnRecords>;
    return <FailedScreen failure={failure} onRetry={() => this.setState({ failure: null })} />;
  }
}

/** What is typed in a screen protects the records that are read there, and no others. */
function OwnRecords({ children }: { children: ReactNode }) {
  const client = useQueryClient();
  const [door] = useState(() => doorTo(client));
  return <QueryClientContext value={door}>{children}</QueryClientContext>;
}

function FailedScreen({ failure, onRetry }: { failure: unknown; onRetry: () => void }) {
  const { t } = useTexts();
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
