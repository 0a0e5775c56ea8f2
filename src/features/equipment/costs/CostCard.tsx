/*
 * Draws the frame for a group of costs and the lines inside it. The card takes its lines as
 * children and knows nothing of their values; each line reports a tap to its owner, which opens
 * whatever edits that cost. Neither keeps any state.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HeaderAdd } from '@/core/screen/HeaderAdd';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, colors, layout, spacing, TitleRow, Touchable } from '@/kit';

/**
 * The add button appears only when `onAdd` is given. Its test id is the card's with "-add" behind
 * it.
 */
type CostCardProps = { title: string; note: string; onAdd?: () => void; testID: string; children: ReactNode };

export const CostCard = ({ title, note, onAdd, testID, children }: CostCardProps) => (
  <Card style={styles.card} testID={testID}>
    <View style={layout.rowXs}>
      <AppText variant="cardTitle" role="heading" aria-level={3} style={layout.texts}>
        {title}
      </AppText>
      {onAdd ? <CostsHeaderAdd onPress={onAdd} testID={`${testID}-add`} /> : null}
    </View>
    <AppText variant="caption">{note}</AppText>
    <View>{children}</View>
  </Card>
);

/**
 * May stand below the card that uses it, as it is read only when the card renders.
 */
const CostsHeaderAdd = (button: { onPress: () => void; testID: string }) => <HeaderAdd variant="label" {...button} />;

type CostLineProps = {
  label: string;
  caption?: string | undefined;
  /** Without one the line asks for it. */
  value: string | undefined;
  onPress: () => void;
  testID: string;
};

/** One cost; a tap opens its sheet. */
export function CostLine({ label, caption, value, onPress, testID }: CostLineProps) {
  // Only a missing value brings the invitation to add one. An amount of zero that was formatted as
  // text, such as "$0", counts as a value and is shown in ink.
  const { t } = useTexts();
  return (
    <Touchable onPress={onPress} style={styles.line} testID={testID}>
      <TitleRow
        variant="bodyStrong"
        title={label}
        caption={caption}
        right={
          <AppText variant="label" color={value ? colors.ink : colors.muted}>
            {value ?? t('equipment.costs.tapToAdd')}
          </AppText>
        }
      />
    </Touchable>
  );
}

/**
 * Every line draws its rule on top, so the first one is also set off from the note. The height is
 * a minimum, which lets a line with a caption grow.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.sm, paddingBottom: spacing.xs },
  line: {
    minHeight: 52,
    justifyContent: 'center',
    paddingVertical: spacing.sm,
    borderTopWidth: 1,
    borderTopColor: colors.hairline,
  },
});
