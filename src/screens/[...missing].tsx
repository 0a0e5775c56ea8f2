/*
 * Tells the user that nothing was found at this address and offers a way out. The header's arrow
 * and the button below share one close function, so both leave in the same way.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTexts } from '@/i18n/i18n';
import { Button, Card, ContentSheet, colors, EmptyState, MapPinOff, Screen } from '@/kit';

/** Any address without a screen of its own, from an old link for instance. */
export default function NotFoundScreen() {
  // Needs no route parameter: the unmatched path is neither read nor shown, so the same text
  // serves every such address.
  const { t } = useTexts();
  const close = useCloseScreen();
  return (
    <Screen>
      <AppHeader title={t('common.appName')} onBack={close} />
      <ContentSheet>
        <Card testID="not-found">
          <EmptyState
            icon={<MapPinOff size={26} color={colors.muted3} strokeWidth={2} />}
            title={t('common.notFound')}
            action={<Button variant="secondary" label={t('common.back')} onPress={close} testID="not-found-back" />}
          />
        </Card>
      </ContentSheet>
    </Screen>
  );
}
