/*
 * Collects a note, a photo and a number of hours in one entries object and hands them to `capture`
 * on a press. The form is busy until `capture` answers. A pin empties the form for the next use,
 * while null leaves the entries as they are for another try. The chosen photo is held as a file
 * beside the form, and taking it back also aborts the signal that went along with the pin.
 */
import { useState } from 'react';
import { useUnsavedWork } from '@/core/form/unsavedWork';
import { useCameraDraft } from '@/core/form/useCameraDraft';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, ChoiceChips, FormFields, layout, TextField, useBusy } from '@/kit';
import type { PickResult } from '@/media/picked';
import { imagesFrom } from '@/media/sources';
import { useHeldFiles } from '@/outbox/useHeldFiles';
import { showDialog } from '@/platform/ui/dialogs';
import { PinPhotoField } from './PinPhotoField';
import type { ParkingPin } from './pins';
import type { NewPin } from './useParking';

const HOURS = ['0', '2', '4', '8'] as const;

/**
 * Hours are texts, being the values of the chips, and become a number only on sending. '0' stands
 * for no reminder.
 */
type Entries = { note: string; hours: (typeof HOURS)[number]; photoUri: string | null };
const NOTHING: Entries = { note: '', hours: '0', photoUri: null };

type DropCardProps = { isMove: boolean; capture: (pin: NewPin) => Promise<ParkingPin | null> };

/** Drops a pin where the truck stands now, or moves it there. */
export function DropCard({ isMove, capture }: DropCardProps) {
  const { t } = useTexts();
  const [entries, setEntries] = useState(NOTHING);
  const { note, hours, photoUri } = entries;
  // Merges into the entries of that moment, not of the render: a photo that arrives after a wait
  // would otherwise undo what was typed meanwhile.
  const change = (changes: Partial<Entries>) => setEntries((current) => ({ ...current, ...changes }));
  useUnsavedWork(note !== '');
  // The callback gets the entries back as `draft` and restores all of them. A new photo replaces
  // the one in the draft, and without one the draft's own stays.
  const withCamera = useCameraDraft('parking', entries, (draft, [photo]) =>
    setEntries({ ...draft, photoUri: photo?.uri ?? draft.photoUri }),
  );
  const addPhoto = async (pick: () => Promise<PickResult>) => {
    // When the pick gives no picture, `photo` is undefined and the earlier choice stays.
    const [photo] = await imagesFrom(() => withCamera(pick));
    if (photo) change({ photoUri: photo.uri });
  };

  // Made once for the mounted card, so `takeBack` aborts the very signal that a running `capture`
  // holds, however often the card was drawn since.
  const [discarding] = useState(() => new AbortController());
  const [isBusy, drop] = useBusy(async () => {
    const reminderHours = Number(hours);
    const pin = await capture({ note, photoUri, reminderHours, signal: discarding.signal });
    // Either the user discarded the pin or `capture` has already told them why there is none, so
    // nothing more is said here.
    if (!pin) return;
    letGo();
    setEntries(NOTHING);
    // The pin stands even so. With '0' a missing time is expected, but after '2' it means that the
    // phone set no reminder, which the driver must know.
    if (reminderHours > 0 && !pin.reminderAt) {
      showDialog({ title: t('parking.noReminderTitle'), message: t('parking.noReminderBody') });
    }
  });

  const letGo = useHeldFiles([photoUri === null ? null : { uri: photoUri }], false, {
    isSaving: isBusy,
    takeBack: () => discarding.abort(),
  });

  return (
    <FormFields frame={Card} isSending={isBusy} style={layout.stack}>
      <AppText variant="h3" role="heading">
        {t(isMove ? 'parking.movePin' : 'parking.dropPin')}
      </AppText>
      <TextField
        label={t('parking.note')}
        placeholder={t('parking.notePlaceholder')}
        value={note}
        onChangeText={(text) => change({ note: text })}
        testID="parking-note"
      />
      <AppText variant="micro">{t('parking.remind')}</AppText>
      <ChoiceChips
        options={HOURS.map((value) => ({
          value,
          label: value === '0' ? t('parking.remindOff') : t('parking.hours', { count: Number(value) }),
        }))}
        value={hours}
        onChange={(chosen) => change({ hours: chosen })}
      />
      <PinPhotoField uri={photoUri} onPick={addPhoto} onRemove={() => change({ photoUri: null })} />
      <Button
        label={t(isMove ? 'parking.moveHere' : 'parking.dropHere')}
        onPress={drop}
        loading={isBusy}
        testID="parking-drop"
      />
    </FormFields>
  );
}
