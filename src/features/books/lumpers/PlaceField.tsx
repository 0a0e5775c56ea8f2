/*
 * Shows the address as an editable field with a hint on the state of the position lookup, and
 * offers a retry when it has ended without a place.
 */
import { View } from 'react-native';
import type { useRoadsidePlace } from '@/features/road/roadside/place';
import { useTexts } from '@/i18n/i18n';
import { Button, layout, MapPin, TextField } from '@/kit';

type PlaceFieldProps = {
  lookup: ReturnType<typeof useRoadsidePlace>;
  value: string;
  onChange: (text: string) => void;
};

/** Where the lumper was paid, and whether the phone's position goes with it. */
export function PlaceField({ lookup, value, onChange }: PlaceFieldProps) {
  const { t } = useTexts();
  const { data: place, isFetching } = lookup;
  // A place already found wins even while a new lookup runs. The four decimals, such as 32.77671
  // as 32.7767, are for the hint alone; the form sends the coordinates unrounded.
  const hint = place
    ? t('lumper.gpsOk', { lat: place.lat.toFixed(4), lng: place.lng.toFixed(4) })
    : t(isFetching ? 'lumper.gpsLocating' : 'lumper.gpsOff');
  return (
    <View style={layout.stackSm}>
      <TextField label={t('lumper.location')} icon={MapPin} hint={hint} value={value} onChangeText={onChange} />
      {place || isFetching ? null : (
        <Button variant="secondary" label={t('lumper.gpsRetry')} onPress={() => lookup.refetch()} />
      )}
    </View>
  );
}
