/*
 * Sums up the required papers in a card: how many are there, a progress bar, and a row for each,
 * present or missing. Rows are keyed by type, so a type may come just once. Each stands in its own
 * `FallsAlone`.
 */
import { StyleSheet, View } from 'react-native';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, colors, layout, ProgressBar, spacing } from '@/kit';
import { DocRow } from './DocRow';
import type { HubRow } from './rows';

/** The papers without which nobody may drive. One that has expired is there all the same. */
export function RequiredCard({ rows }: { rows: HubRow[] }) {
  const { t } = useTexts();
  const total = rows.length;
  // With a licence and a medical card but no insurance, `n` is 2 of 3: the bar is two thirds full
  // and keeps the accent colour. At 0 a hint on where to start appears.
  const n = rows.filter(({ document }) => document).length;
  const isComplete = n === total;
  return (
    <Card style={styles.card} testID="docs-required">
      <View style={layout.rowSm}>
        <AppText variant="cardTitle" style={layout.fill} role="heading" aria-level={2}>
          {t('documents.section.required')}
        </AppText>
        <AppText variant="caption" color={isComplete ? colors.success : colors.muted} testID="docs-required-aside">
          {t('documents.requiredProgress', { n, total })}
        </AppText>
      </View>
      <ProgressBar share={n / total} color={isComplete ? colors.success : colors.accentPurple} />
      {n === 0 ? <AppText variant="caption">{t('wallet.startCdlHint')}</AppText> : null}
      <View>
        {rows.map((row, index) => (
          <FallsAlone key={row.type}>
            <DocRow row={row} divider={index < total - 1} />
          </FallsAlone>
        ))}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md, paddingBottom: spacing.xs },
});
