import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, colors, layout, TriangleAlert } from '@/kit';

type ShortFailureProps = { title?: string; onRetry: () => unknown; testID?: string };

/** One line only, where something of use stands below: without signal the breakdown button must stay within reach. */
export function ShortFailure({ title, onRetry, testID }: ShortFailureProps) {
  const { t } = useTexts();
  return (
    <Card style={layout.row} testID={testID}>
      <TriangleAlert size={22} color={colors.danger} />
      <AppText variant="bodyStrong" style={layout.fill}>
        {title ?? t('common.error')}
      </AppText>
      <Button variant="secondary" label={t('common.retry')} onPress={onRetry} />
    </Card>
  );
}
