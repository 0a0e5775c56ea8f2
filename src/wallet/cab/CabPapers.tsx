/*
 * Shows a unit's papers from the cab that `useCab` reads, or from the phone's own wallet as long
 * as there is no cab. With a cab, its slots are split into required, optional and permit groups
 * under a summary card. Both ways end in the same group of rows, so a paper looks alike whichever
 * source it came from.
 */
import { FallsAlone } from '@/core/screen/FallsAlone';
import { Unread } from '@/core/screen/Unread';
import { useToday } from '@/core/screen/useNow';
import { useTexts } from '@/i18n/i18n';
import { AppText, Group } from '@/kit';
import { useWalletItems } from '../queries';
import type { UnitRef } from '../records';
import { CabSummaryCard } from './CabSummaryCard';
import { useCab } from './cab';
import type { CabSlot } from './records';
import { SlotRow } from './SlotRow';
import { groupSlots, visibleSlots } from './slots';
import { slotsInWallet } from './today';

/** The papers of one truck or trailer, the missing ones among them. */
export function CabPapers({ unit }: { unit: UnitRef }) {
  const { t } = useTexts();
  const cab = useCab(unit.type, unit.ulid);
  // The test is for data and not for an error: a cab that was read earlier stays on screen when
  // reading it again fails. The fallback is a component of its own because its hooks couldn't be
  // called after a condition here.
  if (!cab.data) return <UnknownCab unit={unit} cab={cab} />;
  // The optional and permit groups vanish when empty, while the required group is drawn even
  // without rows.
  const { required, optional, permits } = groupSlots(cab.data.slots);
  return (
    <>
      <CabSummaryCard cab={cab.data} />
      <SlotGroup title={t('cab.required')} slots={required} unit={unit} testID="cab-required" />
      {optional.length > 0 ? (
        <SlotGroup title={t('cab.optional')} slots={optional} unit={unit} testID="cab-optional" />
      ) : null}
      {permits.length > 0 ? (
        <SlotGroup
          title={t('cab.permits')}
          slots={permits}
          unit={unit}
          footnote={t('cab.permitsFootnote')}
          testID="cab-permits"
        />
      ) : null}
      <AppText variant="caption">{t('cab.footnote')}</AppText>
    </>
  );
}

type UnknownCabProps = { unit: UnitRef; cab: ReturnType<typeof useCab> };

/** Until the server has answered an officer gets to see what the phone has. */
function UnknownCab({ unit, cab }: UnknownCabProps) {
  const { t } = useTexts();
  // A wallet that hasn't been read counts as empty, and then only the summary's place is shown.
  // Hidden types are left out here just as `groupSlots` leaves them out.
  const slots = visibleSlots(slotsInWallet(useWalletItems().data ?? [], unit.ulid, useToday()));
  return (
    <>
      <Unread read={cab}>
        <CabSummaryCard cab={undefined} />
      </Unread>
      {slots.length > 0 ? <SlotGroup title={t('cab.title')} slots={slots} unit={unit} testID="cab-on-phone" /> : null}
    </>
  );
}

type SlotGroupProps = { title: string; slots: CabSlot[]; unit: UnitRef; footnote?: string; testID: string };

/**
 * The document's id is part of the key because slots from the wallet can share a type, such as two
 * permits. The last row gets no divider: of three, the first two have one.
 */
const SlotGroup = ({ slots, unit, ...group }: SlotGroupProps) => (
  <Group {...group}>
    {slots.map((slot, index) => (
      <FallsAlone key={`${slot.type} ${slot.document?.ulid}`}>
        <SlotRow slot={slot} unit={unit} divider={index < slots.length - 1} />
      </FallsAlone>
    ))}
  </Group>
);
