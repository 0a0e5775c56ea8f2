/*
 * Shows a unit's papers as a tile, one row for a slot. The slots come from the server's cab, or
 * from the papers in the wallet as long as there is no cab data. A row with a paper opens it, and
 * a row without one starts a new paper of that type. The plus of the tile uses the same `add`,
 * with the type that `firstMissing` picks from the slots shown.
 */
import { useToday } from '@/core/screen/useNow';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, colors, FileText, formatDate, TriangleAlert } from '@/kit';
import { useCab } from '@/wallet/cab/cab';
import type { CabSlot } from '@/wallet/cab/records';
import { slotsInWallet } from '@/wallet/cab/today';
import { documentTypeLabel } from '@/wallet/documentTypes';
import { useWalletItems } from '@/wallet/queries';
import { SectionTile, type TileProps } from './SectionTile';
import { cabSubtitle, firstMissing } from './summaries';
import { LinkRow, TileRow } from './TileRow';

/** The unit's digital cab. Until the server has told which papers it needs, it lists those that the phone has. */
export function DocumentsTile({ unitType, ulid, unitNumber, ...tile }: TileProps & { unitNumber: string }) {
  const { t } = useTexts();
  const router = useRouter();
  const cab = useCab(unitType, ulid);
  const papers = useWalletItems().data ?? [];
  const today = useToday();
  // An optional slot without a paper is left out, while a required one stays as a reminder. The
  // fallback depends on missing data, not on an empty list: when the server answers with no slots,
  // none are shown.
  const slots =
    cab.data?.slots.filter(({ required, document }) => required || document) ?? slotsInWallet(papers, ulid, today);
  // Without a type, as when nothing is missing, the form opens with no type chosen by this tile.
  const add = (type?: string) =>
    router.push({ pathname: '/wallet/new', params: { equipable: ulid, equipableType: unitType, type } });
  return (
    <SectionTile
      {...tile}
      icon={FileText}
      tint="#3b6fd4"
      title={t('cab.title')}
      reads={[cab]}
      subtitle={cab.data && cabSubtitle(cab.data, t)}
      onAdd={() => add(firstMissing(slots)?.type)}
      testID="tile-documents"
    >
      {slots.map((slot) => (
        <DocSlot
          key={`${slot.type} ${slot.document?.ulid}`}
          slot={slot}
          onView={(paper) => router.push({ pathname: '/wallet/[ulid]', params: { ulid: paper } })}
          onAdd={add}
        />
      ))}
      <LinkRow
        title={t('cab.openAll')}
        onPress={() => router.push({ pathname: '/equipment/cab', params: { ulid, type: unitType, unit: unitNumber } })}
        testID="open-cab"
      />
    </SectionTile>
  );
}

/**
 * `onView` is given the ulid of the paper, `onAdd` the type of the slot.
 */
type DocSlotProps = { slot: CabSlot; onView: (ulid: string) => void; onAdd: (type: string) => void };

/**
 * The status is looked at before the paper: "expiring" with 5 days left shows the badge with 5,
 * and a null `days_left` counts as 0. Otherwise a slot with a paper has nothing on the right, and
 * one without shows the warning triangle.
 */
function DocSlot({ slot: { type, status, days_left, document }, onView, onAdd }: DocSlotProps) {
  const { t, language } = useTexts();
  // Also worked out for a slot without a paper, where the caption shows the call to add one
  // instead.
  const expiry = document?.expires_at
    ? `${t('equipment.docs.expiresLabel')} ${formatDate(document.expires_at, language)}`
    : t('equipment.docs.noExpiry');
  return (
    <TileRow
      title={documentTypeLabel(type, t)}
      caption={
        document ? (
          expiry
        ) : (
          <AppText variant="caption" color={colors.warning}>
            {t('equipment.docs.missingAdd')}
          </AppText>
        )
      }
      right={
        status === 'expired' || status === 'expiring' ? (
          <ExpiryBadge isExpired={status === 'expired'} days={days_left ?? 0} />
        ) : document ? null : (
          <TriangleAlert size={18} color={colors.warning} />
        )
      }
      onPress={() => (document?.ulid ? onView(document.ulid) : onAdd(type))}
      testID={`doc-slot-${type}`}
    />
  );
}

/**
 * `days` is read only while the paper is still valid; an expired one gets the same words whatever
 * the number.
 */
export function ExpiryBadge({ isExpired, days }: { isExpired: boolean; days: number }) {
  const { t } = useTexts();
  if (isExpired) return <Badge tone="danger">{t('equipment.docs.expired')}</Badge>;
  return <Badge tone="warning">{t('equipment.docs.expiringIn', { days })}</Badge>;
}
