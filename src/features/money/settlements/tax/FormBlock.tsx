/*
 * Shows one 1099 form: its amounts, the card about its recipient and the settlements that were
 * paid in the year. The amounts and rows come from `form`, while `summary` supplies what holds for
 * the year as a whole: its number, the threshold and whether it is still running. Pressing a row
 * hands that settlement's ulid to `onOpen`.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, Card, colors, Group, Line, layout, MoneyText, spacing, Touchable } from '@/kit';
import { Metric } from '../../shared/Metric';
import { labelOf, useMoneyTexts } from '../../shared/useMoneyTexts';
import type { Form1099, TaxSummary } from '../records';
import { RecipientCard } from './RecipientCard';

/**
 * `showsPayee` is left to the parent, because a block can't tell whether another form stands
 * beside it.
 */
type FormBlockProps = { form: Form1099; summary: TaxSummary; showsPayee: boolean; onOpen: (ulid: string) => void };

/**
 * The projection appears only in the current year, so a closed year has two metrics in the row,
 * not three. The group of settlements stays when it is empty and says that nothing was paid.
 */
export function FormBlock({ form, summary, showsPayee, onOpen }: FormBlockProps) {
  const { t, day } = useMoneyTexts();
  // Spread into each metric of the row, so that they share its width alike and their labels may
  // take a second line.
  const metric = { labelLines: 2, style: layout.fill };
  return (
    <>
      <Card style={layout.stackSm}>
        {showsPayee ? <AppText variant="caption">{labelOf('tax1099.payee', form.payee, t)}</AppText> : null}
        <View style={styles.metrics}>
          <Metric {...metric} label={t('tax1099.box1')} note={t('tax1099.statementsCount', { count: form.statements })}>
            <MoneyText cents={form.box1_cents} />
          </Metric>
          <Metric {...metric} label={t('statements.awaiting')}>
            <MoneyText cents={form.pending_cents} />
          </Metric>
          {summary.is_current ? (
            <Metric {...metric} label={t('tax1099.projected')} note={t('tax1099.atPace')}>
              <MoneyText cents={form.projected_cents} />
            </Metric>
          ) : null}
        </View>
      </Card>
      <RecipientCard form={form} thresholdCents={summary.threshold_cents} />
      <Group title={t('tax1099.paidIn', { year: summary.year })}>
        {form.items.length === 0 ? (
          <AppText variant="caption" style={styles.nothing}>
            {t('tax1099.nothingPaid')}
          </AppText>
        ) : null}
        {form.items.map((item, index) => (
          <Touchable key={item.ulid} onPress={() => onOpen(item.ulid)}>
            <Line
              title={`${day(item.period_start)} – ${day(item.period_end)}`}
              titleColor={colors.accentPurple}
              captions={[t('statements.paidOn', { date: day(item.paid_at) })]}
              amount={<MoneyText cents={item.net_cents} />}
              divider={index < form.items.length - 1}
            />
          </Touchable>
        ))}
      </Group>
    </>
  );
}

const styles = StyleSheet.create({
  metrics: { flexDirection: 'row', gap: spacing.sm },
  nothing: { paddingVertical: spacing.screen },
});
