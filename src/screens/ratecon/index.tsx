/*
 * Offers a new check and lists the earlier ones, each of which opens its own screen. One query
 * supplies both the quota for the new check and the rows. The new check is drawn whether or not
 * that query has answered, so its quota may be undefined. Each row has its own FallsAlone around
 * it, apart from its neighbors.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useRouter } from '@/core/screen/useRouter';
import { CheckRow } from '@/features/loads/ratecon/CheckRow';
import { CheckState } from '@/features/loads/ratecon/CheckState';
import { NewCheck } from '@/features/loads/ratecon/NewCheck';
import { usePersonalChecks } from '@/features/loads/ratecon/queries';
import { useTexts } from '@/i18n/i18n';
import { Card, ContentSheet, colors, EmptyState, layout, Screen, ShieldCheck } from '@/kit';

export default function RateConChecksScreen() {
  const { t } = useTexts();
  const router = useRouter();
  const close = useCloseScreen();
  const read = usePersonalChecks();
  // Undefined until there is a result, and that is kept apart from an empty page: without a page
  // the read's state is shown, while a page of 0 rows shows the empty card. Rows are opened by
  // `ulid`, which becomes the `id` of the next route.
  const page = read.data;
  return (
    <Screen>
      <AppHeader title={t('ratecon.title')} onBack={close} aboveSheet />
      <ContentSheet variant="sheet" contentStyle={layout.stack}>
        <NewCheck quota={page?.quota} />
        {page ? null : <CheckState read={read} />}
        {page?.data.length === 0 ? (
          <Card>
            <EmptyState icon={<ShieldCheck size={24} color={colors.muted3} />} title={t('ratecon.empty')} />
          </Card>
        ) : null}
        {page?.data.map((check) => (
          <FallsAlone key={check.ulid}>
            <CheckRow
              check={check}
              onPress={() => router.push({ pathname: '/ratecon/[id]', params: { id: check.ulid } })}
            />
          </FallsAlone>
        ))}
      </ContentSheet>
    </Screen>
  );
}
