/*
 * Lists the trucks and the renewals of the fleet as two groups of rows that look alike. `TruckRow`
 * and `RenewalsGroup` turn their records into a title, a caption and a toned badge, and `Row`
 * draws these. Only truck rows react to a press: they open the position on a map.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { followLink } from '@/core/links/followLink';
import { pinLink } from '@/core/links/mapLinks';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { hasText, useTexts } from '@/i18n/i18n';
import { Badge, type BadgeTone, colors, dotted, Group, layout, TitleRow, Touchable, Truck } from '@/kit';
import { humanize } from '../labels';
import type { FleetTruck, Renewal } from '../records';
import { idleTime } from './rules';

/**
 * A map keyed by plain strings, since the server may send a status that is not listed: `get` then
 * gives undefined and the badge is drawn without a tone of its own.
 */
const TRUCK_TONES = new Map<string, BadgeTone>([
  ['moving', 'success'],
  ['idle', 'danger'],
  ['no_signal', 'warning'],
]);

/**
 * `isLast` comes from the index, so the line below is left out for the last truck only.
 */
export function TrucksGroup({ trucks }: { trucks: FleetTruck[] }) {
  const { t } = useTexts();
  return (
    <Group title={t('office.trucks', { count: trucks.length })} testID="office-trucks">
      {trucks.map((truck, index) => (
        <FallsAlone key={truck.ulid}>
          <TruckRow truck={truck} isLast={index === trucks.length - 1} />
        </FallsAlone>
      ))}
    </Group>
  );
}

function TruckRow({ truck, isLast }: { truck: FleetTruck; isLast: boolean }) {
  const { t } = useTexts();
  const { unit_number, driver, load_number, status, lat, lng } = truck;
  // Checked by type and not by truth, because 0 is a real coordinate. Both numbers are needed: a
  // latitude of 4 with a null longitude gives no position, and the row is disabled.
  const position = typeof lat === 'number' && typeof lng === 'number' ? { lat, lng } : null;
  // A status without a text falls back to its humanized key: "in_shop" would read "In shop". With
  // a text, the time standing still is filled in: "idle" with 60 minutes reads "Idle 1h 00m".
  const statusKey = `office.truckStatus.${status}`;
  return (
    <Touchable
      disabled={!position}
      onPress={() => position && void followLink(pinLink(position))}
      testID={`office-truck-${unit_number}`}
    >
      <Row
        icon={<Truck size={20} color={colors.muted} />}
        title={dotted(unit_number, driver)}
        caption={load_number && t('office.onLoad', { load: load_number })}
        tone={TRUCK_TONES.get(status)}
        badge={hasText(statusKey) ? t(statusKey, { time: idleTime(truck.still_minutes) }) : humanize(status)}
        isLast={isLast}
      />
    </Touchable>
  );
}

/**
 * A renewal is expired only below zero: at 0 days it still gets the warning tone and the text that
 * counts days. The records are keyed by their four fields joined, so two that agree in all of them
 * would share a key.
 */
export function RenewalsGroup({ renewals }: { renewals: Renewal[] }) {
  const { t } = useTexts();
  return (
    <Group title={t('office.renewals')} testID="office-renewals">
      {renewals.map(({ kind, title, subject, days_left }, index) => (
        <Row
          key={[kind, title, subject, days_left].join()}
          title={humanize(title)}
          caption={subject}
          tone={days_left < 0 ? 'danger' : 'warning'}
          badge={days_left < 0 ? t('office.expired') : t('office.inDays', { count: days_left })}
          isLast={index === renewals.length - 1}
        />
      ))}
    </Group>
  );
}

/**
 * `caption` and `tone` may be empty but must be passed, so a caller can't forget them; `icon` may
 * be left out, as the renewals do.
 */
type RowProps = {
  icon?: ReactNode;
  title: string;
  caption: string | null;
  tone: BadgeTone | undefined;
  badge: string;
  isLast: boolean;
};

/**
 * The line is drawn below a row and not above it, which is why the row must know whether it is the
 * last.
 */
const Row = ({ icon, title, caption, tone, badge, isLast }: RowProps) => (
  <View style={[styles.row, !isLast && layout.ruleBelow]}>
    <TitleRow
      variant="bodyStrong"
      icon={icon}
      title={title}
      caption={caption}
      right={<Badge tone={tone}>{badge}</Badge>}
      chevron={false}
    />
  </View>
);

const styles = StyleSheet.create({
  row: { paddingVertical: 14 },
});
