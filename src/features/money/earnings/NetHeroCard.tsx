/*
 * Draws the navy card at the top of a year: the year picker, the number of weeks, the net amount
 * and the figures below it. What can be pressed depends on the callbacks given, so the same card
 * also works as a plain display.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AnimatedAmount, AppText, ChevronRight, colors, layout, NavyCard, Touchable, TouchMargin } from '@/kit';
import { YearPicker } from '../shared/YearPicker';
import type { DriverEarnings } from './records';
import { YearFigures } from './YearFigures';

/**
 * Without onYearChange the year is fixed. Without onOpenSettlements the week count is plain text.
 */
export type NetHeroCardProps = {
  data: DriverEarnings;
  onYearChange?: ((year: number) => void) | undefined;
  tabs?: ReactNode;
  onOpenSettlements?: (() => void) | undefined;
};

export function NetHeroCard({ data, onYearChange, tabs, onOpenSettlements }: NetHeroCardProps) {
  const { t } = useTexts();
  // The same callback decides whether the count can be pressed and whether it has a chevron, so
  // the two can't disagree.
  return (
    <NavyCard header={tabs}>
      <View style={layout.rowSm}>
        <View style={layout.fill}>
          <NetYearPicker data={data} onYearChange={onYearChange} />
        </View>
        <Touchable disabled={!onOpenSettlements} onPress={onOpenSettlements} style={styles.count}>
          <AppText variant="caption" color={colors.onDarkMuted}>
            {t('money.year.weeks', { count: data.totals.count })}
          </AppText>
          {onOpenSettlements ? <ChevronRight size={14} color={colors.onDarkMuted} /> : null}
          <TouchMargin x={12} y={15} />
        </Touchable>
      </View>
      <AnimatedAmount cents={data.totals.net_cents} variant="hero" color={colors.onDark} />
      <AppText variant="caption" color={colors.onDarkMuted}>
        {t('money.hero.after')}
      </AppText>
      <YearFigures totals={data.totals} onDark />
    </NavyCard>
  );
}

/**
 * Asks for no more than the year and the list of years, so MoneyOverview can use the picker for a
 * failed read that has no figures.
 */
type NetYearPickerProps = Pick<NetHeroCardProps, 'onYearChange'> & { data: Pick<DriverEarnings, 'year' | 'years'> };

export function NetYearPicker({ data: { year, years }, onYearChange }: NetYearPickerProps) {
  const { t } = useTexts();
  // Without a callback the list shrinks to the current year: with 2024 chosen out of 2024 and
  // 2023, only 2024 is passed, and there is nothing to switch to.
  return (
    <YearPicker
      label={t('money.hero.netIn', { year })}
      year={year}
      years={onYearChange ? years : [year]}
      onChange={(chosen) => onYearChange?.(chosen)}
    />
  );
}

const styles = StyleSheet.create({ count: { flexDirection: 'row', alignItems: 'center', gap: 2 } });
