/*
 * Shows the papers kept in the cab for one truck or trailer, named by the route. The unit's number
 * serves the title alone, while type and ulid decide which papers are shown.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { useTexts } from '@/i18n/i18n';
import { Card, ContentSheet, EmptyState, Screen, spacing } from '@/kit';
import { CabPapers } from '@/wallet/cab/CabPapers';
import { cabTitle } from '@/wallet/cab/slots';

/** Opened with `ulid` and `type` of a unit, and its number as `unit` for the title. */
export default function CabScreen() {
  const { t } = useTexts();
  const params = useTextParams('ulid', 'type', 'unit');
  // Route params are free text, so this narrows them to the two known kinds: anything but
  // "trailer", a missing type included, counts as a truck.
  const type = params.type === 'trailer' ? 'trailer' : 'truck';
  return (
    <Screen>
      <AppHeader title={cabTitle(type, params.unit, t)} onBack={useCloseScreen()} />
      <ContentSheet contentStyle={{ gap: spacing.lg }}>
        {params.ulid ? (
          <CabPapers unit={{ type, ulid: params.ulid }} />
        ) : (
          <Card>
            <EmptyState title={t('common.error')} />
          </Card>
        )}
      </ContentSheet>
    </Screen>
  );
}
