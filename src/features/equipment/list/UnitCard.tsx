/*
 * Draws one UnitCardModel without knowing whether the unit is the user's own or the carrier's
 * beyond the colours of its icon. Note, metrics and plate are left out when the model has none. A
 * model with an address in `opens` becomes a button that leads there; the others stay plain cards.
 */
import { StyleSheet, View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { AppText, Badge, Card, colors, IconTile, layout, Skeleton, spacing, Touchable, wholeWords } from '@/kit';
import type { UnitCardModel } from './cards';

export function UnitCard({ card }: { card: UnitCardModel }) {
  const router = useRouter();
  // Icon gets a capital letter because JSX takes a lower-case tag for a built-in element. The
  // metrics further down use their label as React key, so the labels within one card must differ.
  const { icon: Icon, isCompanys, badge, note, metrics, plate, opens, testID } = card;
  // The test id sits on the outermost element: on the Touchable if the card opens something,
  // otherwise on the card itself. Setting both would make a lookup by id find two.
  const content = (
    <Card style={layout.stack} testID={opens ? undefined : testID}>
      <View style={layout.row}>
        <IconTile
          icon={Icon}
          color={isCompanys ? colors.accentPurple : colors.ink}
          size={44}
          background={isCompanys ? colors.indigoTint : colors.iconTileBg}
        />
        <View style={layout.texts}>
          <AppText variant="h3" numberOfLines={1}>
            {card.title}
          </AppText>
          <AppText variant="caption" numberOfLines={1}>
            {card.subtitle}
          </AppText>
          {note ? (
            <AppText variant="caption" color={colors.accentPurple} numberOfLines={2} testID={`${testID}-note`}>
              {note}
            </AppText>
          ) : null}
        </View>
        <Badge tone={badge.tone}>{badge.text.toUpperCase()}</Badge>
      </View>
      {metrics.length > 0 ? (
        <View style={styles.metrics}>
          {metrics.map(({ label, value, color }, index) => (
            <View key={label} style={[styles.metric, index > 0 && styles.divided]} testID={`${testID}-metric-${index}`}>
              <AppText variant="badge" color={colors.muted} align="center">
                {label.toUpperCase()}
              </AppText>
              <AppText variant="label" color={color} align="center" {...wholeWords(value)}>
                {value}
              </AppText>
            </View>
          ))}
        </View>
      ) : null}
      {plate ? <AppText variant="caption">{plate}</AppText> : null}
    </Card>
  );
  if (!opens) return content;
  return (
    <Touchable onPress={() => router.push(opens)} testID={testID}>
      {content}
    </Touchable>
  );
}

/**
 * Has the same 44-point icon and a column of three lines, so the layout moves little when the real
 * card takes its place.
 */
export const UnitCardSkeleton = () => (
  <Card style={layout.row}>
    <Skeleton width={44} height={44} />
    <View style={[layout.texts, layout.stackSm]}>
      <Skeleton width="35%" />
      <Skeleton width="70%" height={12} />
      <Skeleton width="50%" height={12} />
    </View>
  </Card>
);

/**
 * Metrics share the width equally, whether there are two or three; the dividing line is drawn on
 * the left of each but the first.
 */
const styles = StyleSheet.create({
  metrics: { flexDirection: 'row', paddingTop: spacing.md, borderTopWidth: 1, borderTopColor: colors.hairline },
  metric: { flex: 1, gap: 3, paddingHorizontal: 2 },
  divided: { borderLeftWidth: 1, borderLeftColor: colors.hairline },
});
