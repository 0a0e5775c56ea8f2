/*
 * Turns one event of the feed into a TileRow, with the icon, title and caption chosen by the
 * event's kind. Maintenance and odometer rows add the mileage to the date, a handover adds the
 * driver. A document is the one kind whose row can be pressed and whose look depends on the
 * current time, through its expiry badge.
 */
import { useTimed } from '@/core/screen/useNow';
import { useTexts } from '@/i18n/i18n';
import { ArrowLeftRight, ClipboardCheck, dotted, FileText, formatDate, formatMiles, Gauge } from '@/kit';
import { documentTypeLabel } from '@/wallet/documentTypes';
import { serviceIcon, serviceTypeLabel } from '../maintenance/serviceTypes';
import { ExpiryBadge } from '../tiles/DocumentsTile';
import { daysUntil } from '../tiles/papers';
import { Spent, TileRow } from '../tiles/TileRow';
import type { UnitFeedEvent } from './feed';

/**
 * The limit itself is outside: on May 10 a paper that ends on June 8 has 29 days left and gets a
 * badge, one that ends on June 9 has 30 and gets none.
 */
const SOON_DAYS = 30;

export function FeedRow({ event, onOpenPaper }: { event: UnitFeedEvent; onOpenPaper: (ulid: string) => void }) {
  const { t, language } = useTexts();
  const date = formatDate(event.date, language);
  const testID = `feed-${event.id}`;
  // The hook must run for every kind, because React wants the same hooks on each render; so it
  // stands before the switch and gives null where nothing expires.
  const daysLeft = useTimed((now) => (event.kind === 'document' ? daysUntil(event.expiresAt, now) : null));
  // Zero miles is a reading and is shown; only null or undefined leaves the mileage out.
  const withMiles = (miles: number | null) => dotted(date, miles != null && formatMiles(miles, language));

  switch (event.kind) {
    case 'maintenance':
      return (
        <TileRow
          icon={serviceIcon(event.serviceType)}
          title={serviceTypeLabel(event.serviceType, t)}
          caption={withMiles(event.odometer)}
          right={<Spent cents={event.amountCents} />}
          testID={testID}
        />
      );
    case 'pti':
      return <TileRow icon={ClipboardCheck} title={t('equipment.activity.event.pti')} caption={date} testID={testID} />;
    case 'odometer':
      return (
        <TileRow
          icon={Gauge}
          title={t('equipment.activity.event.odometer')}
          caption={withMiles(event.odometer)}
          testID={testID}
        />
      );
    case 'handover':
      return (
        <TileRow
          icon={ArrowLeftRight}
          title={t('equipment.activity.event.handover')}
          caption={dotted(date, event.driverName)}
          testID={testID}
        />
      );
    case 'document': {
      // Without a day count the paper is treated as far from its end, which means no badge. Day 0
      // still counts as valid, since only a negative count is expired.
      const days = daysLeft ?? SOON_DAYS;
      return (
        <TileRow
          icon={FileText}
          title={documentTypeLabel(event.docType, t)}
          caption={`${t('equipment.docs.expiresLabel')} ${date}`}
          right={days < SOON_DAYS && <ExpiryBadge isExpired={days < 0} days={days} />}
          onPress={() => onOpenPaper(event.targetUlid)}
          testID={testID}
        />
      );
    }
  }
}
