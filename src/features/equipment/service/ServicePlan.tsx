/*
 * Reads a unit's service plan and lists its items, each of which opens the edit sheet when
 * pressed. The read is also handed to that sheet, so that it can wait for fresh data. Two pieces
 * of state steer the sheets: the ulid of the opened item and whether one is being added.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FailedCard } from '@/core/screen/FailedCard';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, colors, Plus, Skeleton, spacing, Touchable } from '@/kit';
import type { UnitRef } from '@/wallet/records';
import { AddSheet } from './AddSheet';
import { EditSheet } from './EditSheet';
import { useServiceSchedule } from './queries';
import { addOptions, type ServiceItem } from './records';
import { ServiceRow } from './ServiceRow';

/** A unit's planned services, with the sheets that change one and add one. */
export function ServicePlan({ unit }: { unit: UnitRef }) {
  const { t } = useTexts();
  const router = useRouter();
  const read = useServiceSchedule(unit.type, unit.ulid);
  const { data: plan, error, refetch } = read;
  // Keeping the ulid and not the item means that the sheet gets the item as the latest read has
  // it. If the item has left the plan, the lookup finds nothing and the sheet closes.
  const [opened, setOpened] = useState<string | null>(null);
  const [isAdding, setIsAdding] = useState(false);
  // A failed read replaces the list only when there is no plan to show; a failed refresh leaves
  // the earlier one on screen.
  if (error && !plan) return <FailedCard error={error} onRetry={refetch} />;

  // This is empty while the plan loads too, which is why the "empty" text below looks at the plan
  // itself.
  const items = plan?.items ?? [];
  const options = addOptions(unit.type, items);
  const log = ({ service_type: service }: ServiceItem) => {
    const odometer = plan?.currentOdometer ?? null;
    setOpened(null);
    // An unknown odometer is left out of the params, while a reading of 0 is still passed on.
    router.push({
      pathname: '/equipment/maintenance-new',
      params: { equipable: unit.ulid, equipableType: unit.type, service, ...(odometer !== null && { odometer }) },
    });
  };
  return (
    <>
      <Card padded={false} style={styles.card} testID="service-list">
        {plan ? null : (
          <View style={styles.note}>
            <Skeleton height={44} />
            <Skeleton height={44} />
            <Skeleton height={44} />
          </View>
        )}
        {plan?.items.length === 0 ? (
          <AppText color={colors.muted} style={styles.note}>
            {t('service.empty')}
          </AppText>
        ) : null}
        {items.map((item, index) => (
          <FallsAlone key={item.ulid}>
            <ServiceRow item={item} divider={index < items.length - 1} onPress={() => setOpened(item.ulid)} />
          </FallsAlone>
        ))}
      </Card>
      {options.length > 0 ? (
        <Touchable onPress={() => setIsAdding(true)} style={styles.add} testID="service-add">
          <Plus size={18} color={colors.accentPurple} />
          <AppText variant="bodyStrong" color={colors.accentPurple}>
            {t('service.add')}
          </AppText>
        </Touchable>
      ) : null}
      <EditSheet
        item={items.find(({ ulid }) => ulid === opened)}
        type={unit.type}
        read={read}
        onLog={log}
        onClose={() => setOpened(null)}
      />
      <AddSheet visible={isAdding} unit={unit} options={options} onClose={() => setIsAdding(false)} />
    </>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: spacing.screen },
  note: { gap: spacing.md, paddingVertical: spacing.screen },
  add: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.sm, minHeight: 48 },
});
