/*
 * Searches the facilities by typed text or by the state the phone is in, and lists what is found
 * as cards that lead to a facility's own screen. Both ways write the same search state, which is
 * the filter of `useFacilities`, so changing it moves the read to another key. Each way clears the
 * other's value, so a search goes by text or by state, never by both.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { placeAt, positionHere } from '@/core/position';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { Unread } from '@/core/screen/Unread';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { Button, Card, colors, EmptyState, layout, MapPin, radius, Store, spacing, TextField, useBusy } from '@/kit';
import { FacilityCard } from './FacilityCard';
import { Fact } from './facts';
import { useFacilities } from './queries';

/** The state that the phone is in, in the geocoder's own words. */
async function regionHere(): Promise<string | null> {
  const position = await positionHere({ accuracy: 'balanced', timeoutMs: 15_000 });
  // Without a position no place is looked up. A missing position, place or region ends as null.
  return (position && (await placeAt(position)))?.region ?? null;
}

export function FacilityDirectory() {
  const { t } = useTexts();
  const router = useRouter();
  const [{ text, state }, setSearch] = useState({ text: '', state: '' });
  // The field keeps the text as typed while the filter gets it trimmed, so 'dock' and 'dock '
  // share one cached read.
  const read = useFacilities({ q: text.trim(), state });
  const { data } = read;
  const [isLocating, nearMe] = useBusy(async () => {
    // A failure to find the place counts as no region, and the search then stays as it was.
    const region = await regionHere().catch(() => null);
    if (region) setSearch({ text: '', state: region });
  });
  // Until data has come, `data?.data.length` is undefined, so neither the empty state nor the line
  // about the state is drawn. Zero facilities draw the first; the second needs both a state and at
  // least one facility.
  return (
    <>
      <Card style={layout.stack}>
        <TextField
          label={t('facilities.search')}
          placeholder={t('facilities.searchPlaceholder')}
          value={text}
          onChangeText={(typed) => setSearch({ text: typed, state: '' })}
          autoCorrect={false}
          returnKeyType="search"
          testID="facilities-search"
        />
        <Button
          variant="secondary"
          label={t('facilities.nearMe')}
          onPress={nearMe}
          loading={isLocating}
          testID="facilities-near-me"
        />
      </Card>
      <Unread isInCard read={read} title="facilities.error" />
      {data?.data.length === 0 ? (
        <EmptyState
          icon={<Store size={24} color={colors.muted3} />}
          title={t('facilities.empty')}
          message={t('facilities.emptyHint')}
        />
      ) : null}
      {state && data?.data.length ? (
        <View style={styles.near}>
          <Fact icon={MapPin} text={t('facilities.nearYou', { state })} />
        </View>
      ) : null}
      {data?.data.map((facility) => (
        <FallsAlone key={facility.ulid}>
          <FacilityCard
            facility={facility}
            onPress={() => router.push({ pathname: '/facilities/[ulid]', params: { ulid: facility.ulid } })}
            testID={`facility-${facility.ulid}`}
          />
        </FallsAlone>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  near: {
    alignSelf: 'flex-start',
    paddingHorizontal: spacing.md,
    paddingVertical: 6,
    borderRadius: radius.full,
    backgroundColor: colors.indigoTint,
  },
});
