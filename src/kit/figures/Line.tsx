/*
 * Lays out one row of a list: a title over its captions, which take the room at the left, and an
 * amount with a caption of its own, aligned to the right.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../theme/AppText';
import { layout } from '../theme/layout';
import { spacing } from '../theme/tokens';

type LineProps = {
  title: string;
  titleColor?: string;
  titleLines?: number;
  /** Empty ones are left out. */
  captions?: (string | null | undefined | false)[];
  /** 0 for as many as it takes. */
  captionLines?: number;
  /**
   * A string is set in the strong body text; any other node is drawn as it is and brings its own
   * style.
   */
  amount: ReactNode;
  amountCaption?: string | null;
  divider?: boolean;
};

/** What something is, with its amount at the right. */
export function Line({
  title,
  titleColor,
  titleLines = 2,
  captions = [],
  captionLines = 2,
  amount,
  amountCaption,
  divider,
}: LineProps) {
  // The captions are also the React keys, so repeated ones are dropped first: 'Fuel', 'Fuel', null
  // leaves a single 'Fuel'. A missing or empty amount caption takes no room either.
  return (
    <View style={[styles.line, divider && layout.ruleBelow]}>
      <View style={layout.texts}>
        <AppText color={titleColor} numberOfLines={titleLines}>
          {title}
        </AppText>
        {[...new Set(captions)].map((caption) =>
          caption ? (
            <AppText key={caption} variant="caption" numberOfLines={captionLines}>
              {caption}
            </AppText>
          ) : null,
        )}
      </View>
      <View style={styles.amount}>
        {typeof amount === 'string' ? <AppText variant="bodyStrong">{amount}</AppText> : amount}
        {amountCaption ? <AppText variant="caption">{amountCaption}</AppText> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: spacing.md, paddingVertical: 10 },
  amount: { alignItems: 'flex-end', gap: 2 },
});
