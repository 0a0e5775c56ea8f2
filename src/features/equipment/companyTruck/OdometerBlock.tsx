/*
 * Shows the odometer of the assigned truck and, unless a tracker in the truck reports it, a small
 * form to send a reading. The block draws what it is given and holds no state; the form keeps the
 * typed text and whether the last send got through. A successful write concerns the query that the
 * reading came from, so the new miles arrive through the `odometer` prop and not from the form.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { failureText, refusalIn } from '@/core/form/failures';
import { useForm } from '@/core/form/useForm';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, formatDate, formatMiles, Group, spacing, TextField } from '@/kit';
import { quantityOf } from '../editing/typedFields';
import { type CompanyOdometer, useSubmitOdometer } from './driverEquipment';

/**
 * Null miles give a smaller line of text without a caption. Otherwise `estimated` decides both the
 * "≈ " in front and which caption explains the number.
 */
export function OdometerBlock({ odometer }: { odometer: CompanyOdometer }) {
  const { t, language } = useTexts();
  const { miles, estimated, load_miles, as_of, source } = odometer;
  const date = formatDate(as_of, language);
  return (
    <Group title={t('companyTruck.odometer')}>
      <View style={styles.block}>
        <View style={styles.reading}>
          <AppText variant={miles === null ? 'h3' : 'h1'} testID="company-truck-miles">
            {miles === null ? t('companyTruck.noOdometer') : (estimated ? '≈ ' : '') + formatMiles(miles, language)}
          </AppText>
          {miles === null ? null : (
            <AppText variant="caption">
              {estimated
                ? t('companyTruck.estimated', { miles: formatMiles(load_miles, language), date })
                : t('companyTruck.asOf', { date })}
            </AppText>
          )}
        </View>
        {source === 'telematics' ? <AppText variant="caption">{t('companyTruck.telematics')}</AppText> : <Report />}
      </View>
    </Group>
  );
}

function Report() {
  const { t } = useTexts();
  const { mutateAsync: submit } = useSubmitOdometer();
  const [isSaved, setIsSaved] = useState(false);
  const form = useForm({
    initial: { miles: '' },
    // Any falsy quantity is refused, so 0 miles gets the same message as text that can't be read.
    check: ({ miles }) => (quantityOf(miles) ? undefined : { miles: t('companyTruck.enterMiles') }),
    send: async ({ miles }): Promise<void> => {
      // The `?? 0` is there for the type: text without a quantity has been refused by `check`.
      await submit(quantityOf(miles) ?? 0);
      // Reached only when `submit` has resolved. After a failure the typed text stays for another
      // try.
      form.set({ miles: '' });
      setIsSaved(true);
    },
    title: t('companyTruck.odometer'),
    // The server's own words about the value come first, and the general failure text stands in
    // when there are none.
    explain: (failure) => ({ miles: refusalIn(failure) ?? failureText(failure, t, 'companyTruck.saveFailed') }),
  });
  // Replaces the handler that `form.field` spreads in, so that the first key typed after a save
  // also takes the thanks away.
  const type = (miles: string) => {
    form.set({ miles });
    setIsSaved(false);
  };
  return (
    <>
      <TextField
        label={t('companyTruck.currentMiles')}
        hint={t(isSaved ? 'companyTruck.saved' : 'companyTruck.why')}
        keyboardType="number-pad"
        {...form.field('miles')}
        onChangeText={type}
        returnKeyType="done"
        testID="company-truck-odometer-input"
      />
      <Button
        label={t('companyTruck.send')}
        onPress={form.submit}
        loading={form.isBusy}
        disabled={form.values.miles.trim() === ''}
        testID="company-truck-odometer-send"
      />
    </>
  );
}

const styles = StyleSheet.create({
  block: { gap: spacing.md, paddingVertical: spacing.screen },
  reading: { gap: 2 },
});
