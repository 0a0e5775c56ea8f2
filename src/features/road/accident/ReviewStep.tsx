/*
 * Lists the draft's answers for a last look, as the label and value pairs that summaryOf builds;
 * nothing can be edited here.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, layout, spacing } from '@/kit';
import type { AccidentDraft } from './records';
import { summaryOf } from './report';

/**
 * The label doubles as the React key, so no two pairs from summaryOf may share one. Values are cut
 * after three lines, so a long answer isn't shown in full.
 */
export function ReviewStep({ draft }: { draft: AccidentDraft }) {
  const { t } = useTexts();
  return (
    <>
      <Card style={layout.stack} testID="accident-review">
        {summaryOf(draft, t).map(([label, value]) => (
          <View key={label} style={styles.line}>
            <AppText variant="caption" style={styles.label}>
              {label}
            </AppText>
            <AppText variant="bodyStrong" numberOfLines={3} style={layout.fill}>
              {value}
            </AppText>
          </View>
        ))}
      </Card>
      <AppText>{t('accident.reviewHint')}</AppText>
    </>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: spacing.md },
  label: { width: 120 },
});
