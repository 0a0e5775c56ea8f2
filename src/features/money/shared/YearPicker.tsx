/*
 * Turns a label into a button for choosing a year from a bottom sheet. The parent holds the year;
 * the only state here is whether the sheet is open. A choice travels from the pressed row through
 * `choose` to `onChange`, and the label itself changes only when the parent passes a new one.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, BottomSheet, Check, ChevronDown, colors, layout, spacing, Touchable, TouchMargin } from '@/kit';

type YearPickerProps = { label: string; year: number; years: number[]; onChange: (year: number) => void };

/** A label on a navy card that opens the list of years, when there is more than one. */
export function YearPicker({ label, year, years, onChange }: YearPickerProps) {
  const { t } = useTexts();
  const [isOpen, setIsOpen] = useState(false);
  const text = (
    <AppText variant="micro" color={colors.onDarkMuted}>
      {label}
    </AppText>
  );
  // With no second year there is nothing to open, so the bare label is returned. This has to stay
  // below the hooks, which must run in the same order on each render.
  if (years.length < 2) return text;

  // The sheet closes on any choice, but the parent hears only of a different year, so pressing the
  // marked one acts like closing the sheet.
  const choose = (chosen: number) => {
    setIsOpen(false);
    if (chosen !== year) onChange(chosen);
  };
  return (
    <>
      <Touchable aria-label={label} onPress={() => setIsOpen(true)} style={styles.label}>
        {text}
        <ChevronDown size={14} color={colors.onDarkMuted} />
        <TouchMargin x={12} y={15} />
      </Touchable>
      <BottomSheet visible={isOpen} onClose={() => setIsOpen(false)} closeLabel={t('common.cancel')}>
        <AppText variant="h3" role="heading">
          {t('money.yearPicker')}
        </AppText>
        <ScrollView keyboardShouldPersistTaps="handled">
          {years.map((offered) => (
            <Touchable
              key={offered}
              aria-selected={offered === year}
              onPress={() => choose(offered)}
              style={[layout.rowSm, styles.year]}
            >
              <AppText variant="bodyStrong" style={layout.fill}>
                {offered}
              </AppText>
              {offered === year ? <Check size={18} color={colors.accentPurple} /> : null}
            </Touchable>
          ))}
        </ScrollView>
      </BottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  label: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: spacing.xs },
  year: { minHeight: 52 },
});
