/*
 * Turns one slot of a cab into a paper row. Whether a document fills the slot decides both
 * controls: a filled one opens the paper and offers to show it, an empty one leads to adding it
 * from either place. Texts, tone and badge come from the helpers in `slots`, which judge by the
 * slot's status and not by its document.
 */
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { CirclePlus, IconButton } from '@/kit';
import { documentTypeLabel } from '../documentTypes';
import { PaperRow } from '../PaperRow';
import type { UnitRef } from '../records';
import { ShowButton } from '../ShowButton';
import type { CabSlot } from './records';
import { cabBadge, cabDetail, cabTone, isProblem, showsBadge } from './slots';

type SlotRowProps = { slot: CabSlot; unit: UnitRef; divider: boolean };

export function SlotRow({ slot, unit, divider }: SlotRowProps) {
  const { t, language } = useTexts();
  const router = useRouter();
  const { type } = slot;
  const ulid = slot.document?.ulid;
  // Hands the unit and the slot's type to the screen for a new paper. The row and its plus button
  // share this, so both lead to the same place.
  const add = () =>
    router.push({ pathname: '/wallet/new', params: { equipable: unit.ulid, equipableType: unit.type, type } });
  // A required paper that is missing gets the danger look but a warning badge; an optional one
  // gets the accent look and no badge.
  return (
    <PaperRow
      type={type}
      caption={cabDetail(slot, t, language)}
      look={isProblem(slot) ? 'danger' : 'accent'}
      badge={showsBadge(slot) ? { tone: cabTone(slot), text: cabBadge(slot, t) } : null}
      onPress={ulid ? () => router.push({ pathname: '/wallet/[ulid]', params: { ulid } }) : add}
      end={
        ulid ? (
          <ShowButton ulid={ulid} type={type} testID={`cab-show-${type}`} />
        ) : (
          <IconButton
            icon={CirclePlus}
            label={t('common.add')}
            about={documentTypeLabel(type, t)}
            onPress={add}
            // The icon ends where the row does.
            style={{ marginRight: -14 }}
            testID={`cab-add-${type}`}
          />
        )
      }
      divider={divider}
      rowTestID={`cab-slot-${type}`}
      testID={`cab-open-${type}`}
    />
  );
}
