/*
 * Collects what happened to the truck and sends it to dispatch as an alert. The entries live in
 * the parent: `incident` comes in as a prop and an edit goes back through `onChange`. Pressing the
 * button waits for `placeToSend`, compares the alert with the last one that got no answer, sends
 * it and hands the outcome to `onNotified` or `onFailed`. The ref `lost` carries the wording,
 * place and truck of that unanswered alert from one press to the next, so that a repeat can go out
 * with the same contents.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';
import { getActiveCompanyIdSync } from '@/core/api/credentials';
import { isUnanswered, isWithdrawn } from '@/core/api/errors';
import { mayHaveArrived } from '@/core/api/repeatKeys';
import { refusalIn } from '@/core/form/failures';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, ChoiceChips, FormFields, layout, SegmentedControl, TextField, useBusy } from '@/kit';
import { showDialog } from '@/platform/ui/dialogs';
import { isSameSpot, placeToSend, type RoadsidePlace } from './place';
import { type Incident, type Notified, ROADSIDE_KINDS } from './records';
import { ALERT_PATH, useReportRoadside } from './report';

/**
 * In the report null stands for a driver who isn't sure, so `unsure` is still an answer.
 */
const MOVES = { yes: true, no: false, unsure: null };

type AlertFormProps = {
  incident: Incident;
  onChange: (changes: Partial<Incident>) => void;
  /** The truck's number, by which dispatch looks for it. */
  unit: string | null;
  onNotified: (notified: Notified) => void;
  onFailed: (failure: unknown) => void;
};

/** What the company's dispatchers are told. */
export function AlertForm({ incident, onChange, unit, onNotified, onFailed }: AlertFormProps) {
  const { t } = useTexts();
  const { mutateAsync: report } = useReportRoadside();
  const { kind, canMove, note } = incident;
  const client = useQueryClient();
  const lost = useRef<{ said: string; place: RoadsidePlace | null; unit: string | null } | null>(null);

  const [isBusy, notify] = useBusy(async () => {
    // Read before the first await: `placeToSend` can take seconds, and a company chosen meanwhile
    // must not get this alert.
    const companyId = getActiveCompanyIdSync();
    const found = await placeToSend(client);
    // After a lost answer the alert is repeated word for word, with no new address or truck: else the dispatchers get it
    // twice.
    const before = mayHaveArrived(ALERT_PATH) ? lost.current : null;
    // The stored object itself is taken, address included, since `isRepeat` compares places by
    // identity. After an alert from 41.5, a reading of 41.5001 lies within 0.0005 degrees and 41.5
    // is sent again; two missing places are equal as well, as null.
    const place = found && before?.place && isSameSpot(before.place, found) ? before.place : found;
    const said = [kind, canMove, note.trim()].join();
    const isRepeat = before?.said === said && before.place === place;
    // But never against another truck that the driver is known to have by now.
    const named = isRepeat && (before.unit === null || unit === null) ? before.unit : unit;
    const { lat = null, lng = null, address = null } = place ?? {};
    try {
      const count = await report({
        kind,
        note: note.trim(),
        lat,
        lng,
        address,
        canMove: MOVES[canMove],
        unit: named,
        companyId,
      });
      // A count of 0 comes here too, not to the catch. `hasPlace` tells what this alert carried,
      // whatever the phone finds later.
      onNotified({ count, hasPlace: lat !== null });
    } catch (failure) {
      if (isUnanswered(failure)) lost.current = { said, place, unit: named };
      // A 403 or 404 may be a gateway's, and says nothing about an alert whose answer was lost before.
      else if (!isWithdrawn(failure)) lost.current = null;
      onFailed(failure);
      const title = t(isUnanswered(failure) ? 'common.unconfirmed' : 'roadside.notifyFailedTitle');
      showDialog({ title, message: refusalIn(failure) ?? t('roadside.notifyFailedBody') });
    }
  });

  return (
    <FormFields frame={Card} isSending={isBusy} style={layout.stack}>
      <AppText variant="micro">{t('roadside.whatHappened')}</AppText>
      <ChoiceChips
        options={ROADSIDE_KINDS.map((value) => ({ value, label: t(`roadside.kind.${value}`) }))}
        value={kind}
        onChange={(chosen) => onChange({ kind: chosen })}
      />
      <AppText variant="micro">{t('roadside.canMove')}</AppText>
      <SegmentedControl
        surface="onLight"
        options={(['yes', 'no', 'unsure'] as const).map((value) => ({ value, label: t(`roadside.move.${value}`) }))}
        value={canMove}
        onChange={(chosen) => onChange({ canMove: chosen })}
      />
      <TextField
        label={t('roadside.note')}
        placeholder={t('roadside.notePlaceholder')}
        value={note}
        onChangeText={(text) => onChange({ note: text })}
        maxLength={500}
        multiline
        numberOfLines={3}
        testID="roadside-note"
      />
      <Button label={t('roadside.notify')} onPress={notify} loading={isBusy} testID="roadside-notify" />
    </FormFields>
  );
}
