/*
 * Shows a truck's current odometer with the day it was read, and opens the sheet for entering a
 * new one. The figure comes from the truck's service schedule, not from the list of readings. The
 * same value is handed to the sheet, which uses it as the lower bound for what may be entered.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, colors, formatDate, formatMiles, Gauge, IconTile, layout, Skeleton } from '@/kit';
import { useServiceSchedule } from '../service/queries';
import { OdometerSheet } from './OdometerSheet';

/** A truck's odometer as its plan knows it, and the way to a new reading. */
export function OdometerCard({ ulid }: { ulid: string }) {
  const { t, language } = useTexts();
  const { data: plan, isPending } = useServiceSchedule('truck', ulid);
  // Opening only switches the sheet's visible flag. The sheet stays mounted while closed, which is
  // how a half-typed reading survives.
  const [isOpen, setIsOpen] = useState(false);
  // Null has two meanings: no plan has been loaded, or the plan has no reading. Hence the test for
  // plan below, which says unknown only in the second case; until the first answer a skeleton
  // stands there.
  const current = plan?.currentOdometer ?? null;
  return (
    <Card style={layout.row} testID="service-odometer">
      <IconTile icon={Gauge} color={colors.accentPurple} size={44} background={colors.indigoTint} />
      <View style={layout.texts}>
        <AppText variant="caption">{t('service.odometer')}</AppText>
        {isPending ? (
          <Skeleton width={110} height={22} />
        ) : (
          <AppText variant="h2" testID="service-odometer-value">
            {plan && current === null ? t('service.odometerUnknown') : formatMiles(current, language)}
          </AppText>
        )}
        {plan?.odometerAsOf ? (
          <AppText variant="caption">{t('service.asOf', { date: formatDate(plan.odometerAsOf, language) })}</AppText>
        ) : null}
      </View>
      <Button
        variant="secondary"
        fullWidth={false}
        label={t('service.updateOdometer')}
        onPress={() => setIsOpen(true)}
        style={styles.update}
        testID="service-update-odometer"
      />
      <OdometerSheet ulid={ulid} current={current} visible={isOpen} onClose={() => setIsOpen(false)} />
    </Card>
  );
}

const styles = StyleSheet.create({
  update: { alignSelf: 'center' },
});
