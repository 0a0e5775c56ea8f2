import { AppHeader } from '@/core/shell/AppHeader';
import { useCloseScreen } from '@/core/shell/useCloseScreen';
import { useTextParams } from '@/core/shell/useTextParams';
import { CheckState } from '@/features/ratecon/CheckState';
import { PersonalCheckReport } from '@/features/ratecon/PersonalCheckReport';
import { usePersonalCheck } from '@/features/ratecon/queries';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen, spacing } from '@/kit';

export default function RateConCheckScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const { id } = useTextParams('id');
  const { data: check, isFetching, refetch } = usePersonalCheck(id);
  return (
    <Screen>
      <AppHeader title={check?.broker || t('ratecon.title')} onBack={close} style={{ paddingBottom: spacing.lg }} />
      <ContentSheet variant="sheet" contentStyle={{ gap: spacing.md }}>
        {check ? (
          <PersonalCheckReport check={check} onDeleted={close} />
        ) : (
          <CheckState isFetching={isFetching} onRetry={refetch} />
        )}
      </ContentSheet>
    </Screen>
  );
}
