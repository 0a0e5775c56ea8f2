/*
 * Draws the result of useEquipmentList in one of several states, tested in a fixed order: loading,
 * sections, failure, empty archive, no units. Units that did load win over a failure, which then
 * takes just a line above them. The empty states come last, because they say that there are no
 * units and that is known only when no read has failed.
 */
import { StyleSheet, View } from 'react-native';
import { FailedCard } from '@/core/screen/FailedCard';
import { FailedLine, hasFailed } from '@/core/screen/FailedLine';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Badge,
  Button,
  Card,
  colors,
  EmptyState,
  type EmptyStateProps,
  formatCents,
  layout,
  spacing,
  Truck,
} from '@/kit';
import { UnitCard, UnitCardSkeleton } from './UnitCard';
import type { UnitSection, useEquipmentList } from './useEquipmentList';

/**
 * The list is handed in, not read here, so its owner decides between current and archived units
 * and passes the same choice as `archived`.
 */
type EquipmentListProps = {
  list: ReturnType<typeof useEquipmentList>;
  archived: boolean;
  /** For somebody who may add units. */
  onAdd: (() => void) | undefined;
};

export function EquipmentList({ list, archived, onAdd }: EquipmentListProps) {
  const { t } = useTexts();
  if (list.isPending) {
    return (
      <View style={layout.stack} testID="equipment-loading">
        <UnitCardSkeleton />
        <UnitCardSkeleton />
        <UnitCardSkeleton />
      </View>
    );
  }
  // One loaded section is enough to leave the other states behind; a read that failed is reported
  // by FailedLine while the cards stay usable.
  if (list.sections.length > 0) {
    return (
      <>
        <FailedLine reads={list.reads} />
        {list.sections.map((section) => (
          <View key={section.type} style={layout.stack} testID={`equipment-${section.type}s`}>
            <CategoryHeader section={section} />
            {section.cards.map((card) => (
              <FallsAlone key={card.testID}>
                <UnitCard card={card} />
              </FallsAlone>
            ))}
          </View>
        ))}
      </>
    );
  }
  // With no cards to keep, the first failed read takes the whole place, and its retry refreshes
  // the list's reads together.
  const failed = list.reads.find(hasFailed);
  if (failed) return <FailedCard error={failed.error} onRetry={list.refresh} testID="equipment-retry" />;
  // Comes before the check of onAdd, so an empty archive never offers to add a unit.
  if (archived) {
    return (
      <AppText variant="caption" align="center" style={styles.none}>
        {t('equipment.emptyArchivedTrucks')}
      </AppText>
    );
  }
  // Somebody who can't add units gets the texts about an assigned truck, without a button.
  if (!onAdd) return <NoUnits title={t('companyTruck.emptyTitle')} message={t('companyTruck.emptyBody')} />;
  const add = <Button label={t('equipment.addFirst')} onPress={onAdd} testID="equipment-add-first" />;
  return <NoUnits title={t('equipment.empty.trucks.title')} message={t('equipment.empty.trucks.hint')} action={add} />;
}

/**
 * The caller's props are spread after the icon, so they could replace it.
 */
const NoUnits = (state: EmptyStateProps) => (
  <Card>
    <EmptyState icon={<Truck size={24} color={colors.muted} />} {...state} />
  </Card>
);

/** "On schedule" is said only where every unit's plan is known. */
function CategoryHeader({ section: { type, cards, fixedMonthlyCents } }: { section: UnitSection }) {
  const { t, language } = useTexts();
  // Null, a plan that isn't known, is not counted as due. With cards of true, null and false the
  // head says one is due, and the null alone would already rule out the success badge.
  const count = cards.filter(({ isDue }) => isDue).length;
  return (
    <View style={styles.header} testID={`equipment-${type}s-head`}>
      <AppText variant="micro" role="heading" aria-level={2} style={styles.title}>
        {`${t(`equipment.${type}s`).toUpperCase()} · ${cards.length}`}
      </AppText>
      {fixedMonthlyCents > 0 ? (
        <AppText variant="caption">
          {t('equipment.metric.fixedMonth', { amount: formatCents(fixedMonthlyCents, 'USD', language) })}
        </AppText>
      ) : null}
      {count > 0 ? <Badge tone="warning">{t('equipment.metric.dueCount', { count })}</Badge> : null}
      {cards.every(({ isDue }) => isDue === false) ? (
        <Badge tone="success">{t('equipment.metric.onSchedule')}</Badge>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { minHeight: 20, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
  title: { flexGrow: 1 },
  none: { paddingVertical: spacing.xxl },
});
