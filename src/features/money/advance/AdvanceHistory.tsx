/*
 * Lists earlier advance requests with their amount, date and status, in the order they are given.
 * The second half of the caption is the owner's note if there is one, otherwise the driver's own
 * reason.
 */
import type { AdvanceRequest } from '@/features/office/records';
import { Badge, type BadgeTone, dotted, Group, Line } from '@/kit';
import { labelOf, useMoneyTexts } from '../shared/useMoneyTexts';

/**
 * A Map looked up by plain string: a status that isn't listed gives undefined, and its badge is
 * drawn without a tone of its own.
 */
const TONES = new Map<string, BadgeTone>([
  ['pending', 'warning'],
  ['approved', 'success'],
  ['rejected', 'danger'],
]);

export function AdvanceHistory({ requests }: { requests: AdvanceRequest[] }) {
  const { t, day, dollars } = useMoneyTexts();
  // Without requests the title goes too, so no empty group is left on the screen.
  if (requests.length === 0) return null;
  return (
    <Group title={t('advance.history')}>
      {requests.map(({ ulid, amount_cents, requested_at, decision_note, reason, status }, index) => (
        <Line
          key={ulid}
          title={dollars(amount_cents)}
          captions={[dotted(requested_at && day(requested_at), decision_note || reason)]}
          captionLines={0}
          amount={<Badge tone={TONES.get(status)}>{labelOf('advance.status', status, t)}</Badge>}
          divider={index < requests.length - 1}
        />
      ))}
    </Group>
  );
}
