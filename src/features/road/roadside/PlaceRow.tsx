/*
 * Shows the phone's place in a card with a pin, and a button that reads the position anew. It
 * keeps no state: the parent passes what it knows of the place and of a running read.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, colors, layout, MapPin, RotateCw, Skeleton, spacing, Touchable } from '@/kit';
import { placeText, type RoadsidePlace } from './place';

type PlaceRowProps = {
  /**
   * Null and undefined look alike here: once nothing is pending, both give the warning that there
   * is no location.
   */
  place: RoadsidePlace | null | undefined;
  /** The first position is still being taken. */
  isPending: boolean;
  /**
   * Also true while a place that is already shown is read again: the text stays and the button
   * shows a spinner.
   */
  isFetching: boolean;
  /** Takes a new position; without it the place stays as it is. */
  onRetry?: (() => void) | undefined;
};

/** Where the phone is, or that it can't tell. */
export function PlaceRow({ place, isPending, isFetching, onRetry }: PlaceRowProps) {
  const { t } = useTexts();
  return (
    <Card style={styles.row}>
      <MapPin size={22} color={place || isPending ? colors.accentPurple : colors.warning} />
      <View style={layout.fill}>
        {isPending ? (
          <Skeleton width="70%" />
        ) : (
          <AppText
            variant="bodyStrong"
            color={place ? colors.ink : colors.warning}
            numberOfLines={place ? 2 : undefined}
          >
            {place ? placeText(place) : t('roadside.noLocation')}
          </AppText>
        )}
      </View>
      {onRetry && !isPending ? (
        <Touchable
          aria-label={t('roadside.retryLocation')}
          aria-busy={isFetching}
          onPress={onRetry}
          style={styles.retry}
          testID="retry-location"
        >
          {isFetching ? <ActivityIndicator color={colors.muted} /> : <RotateCw size={22} color={colors.ink} />}
        </Touchable>
      ) : null}
    </Card>
  );
}

/**
 * The negative margin lets the 48-point touch area reach towards the card's edge, so that its
 * smaller icon isn't pushed inward.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 64, paddingVertical: spacing.sm },
  retry: { width: 48, height: 48, marginRight: -spacing.md, alignItems: 'center', justifyContent: 'center' },
});
