/*
 * Draws a progress card and a list of section rows from one dossier query. A first load that
 * failed gives way to the error view, a load under way shows skeletons, and loaded data fills in
 * the percentage and the rows. Pressing a row opens the route of that section, with its key as the
 * `section` parameter.
 */
import { StyleSheet } from 'react-native';
import { Unread } from '@/core/screen/Unread';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, colors, layout, ProgressBar, Skeleton } from '@/kit';
import { useDossier } from '../queries';
import { StepRow } from '../StepRow';
import { DOSSIER_SECTIONS } from './sections';

/** An empty bar would not look like one. */
const LEAST_PERCENT = 2;

/** How far the dossier is filled, and the way into each section. */
export function DossierOverview() {
  const { t } = useTexts();
  const router = useRouter();
  const read = useDossier();
  const { data: dossier } = read;
  // A refetch that fails after data has arrived is no loading error, so the loaded dossier then
  // stays on screen.
  if (read.isLoadingError) return <Unread read={read} />;
  // Counts as 0 until the dossier is there, which gives a bar of max(0, 2) / 100 = 0.02. The
  // caption prints the unraised percent, so it can say 0 beside that sliver.
  const percent = dossier?.completeness.percent ?? 0;
  return (
    <>
      <Card style={layout.stackSm} testID="application-progress">
        <AppText variant="cardTitle">{t('application.dq1Title')}</AppText>
        <AppText variant="caption">{t('application.dq1Hint')}</AppText>
        <ProgressBar share={Math.max(percent, LEAST_PERCENT) / 100} color={colors.accentPurple} />
        {dossier ? (
          <AppText variant="caption">{t('application.complete', { percent })}</AppText>
        ) : (
          <Skeleton width="35%" height={16} />
        )}
      </Card>
      {dossier ? (
        <Card style={styles.sections} testID="application-sections">
          {DOSSIER_SECTIONS.map((key, index) => (
            <StepRow
              key={key}
              label={t(`application.sections.${key}`)}
              state={dossier.completeness.sections[key] ? 'done' : 'open'}
              isFirst={index === 0}
              onPress={() => router.push({ pathname: '/application/[section]', params: { section: key } })}
              testID={`application-section-${key}`}
            />
          ))}
        </Card>
      ) : (
        <Skeleton height={320} />
      )}
    </>
  );
}

const styles = StyleSheet.create({ sections: { paddingVertical: 0 } });
