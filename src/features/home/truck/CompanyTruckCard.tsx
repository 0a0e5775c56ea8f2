/*
 * Shows the truck that the company has assigned, with its mileage and the first service of its
 * plan. All of it comes from the one record passed in, so its line gets no `read` of its own to
 * wait for or to fail.
 */
import { vehicleName } from '@/core/catalog/vehicleName';
import type { CompanyTruck } from '@/features/equipment/companyTruck/driverEquipment';
import { shortDue } from '@/features/equipment/service/dueTexts';
import { dueColor } from '@/features/equipment/tiles/summaries';
import { useTexts } from '@/i18n/i18n';
import { AppText, dotted, formatMiles, Gauge } from '@/kit';
import { DueRow, TruckCard, TruckLine } from './TruckCard';

export function CompanyTruckCard({ truck }: { truck: CompanyTruck }) {
  const { t, language } = useTexts();
  const { unit_number, odometer, service } = truck;
  // Compared with null further down, so a truck at 0 miles still shows `0 mi`.
  const miles = odometer?.miles;
  // Takes the list in the order it came; a missing or empty one leads to the text for no schedule.
  const next = service?.[0];
  return (
    <TruckCard
      unitNumber={unit_number}
      caption={dotted(vehicleName(truck), miles != null && formatMiles(miles, language))}
      opens="/company-truck"
      testID="home-company-truck"
    >
      <TruckLine icon={Gauge} opens="/company-truck" testID="home-company-truck-service">
        {next ? (
          <DueRow title={next.title} due={shortDue(next, t, language)} color={dueColor(next)} />
        ) : (
          <AppText variant="caption">{t('companyTruck.noService')}</AppText>
        )}
      </TruckLine>
    </TruckCard>
  );
}
