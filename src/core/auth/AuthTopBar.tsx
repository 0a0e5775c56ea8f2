/*
 * Draws the bar above a sign-in page, with an optional back button, title and action in three
 * slots. The outer slots share the width equally whatever they hold, and the title also decides
 * the colour of the action.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, ChevronLeft, colors, font, radius, Touchable, TouchMargin } from '@/kit';
import { authAccentOnDark, onNavy } from './authColors';

/**
 * Whatever is left out leaves its slot empty. With a title the action takes the accent colour, so
 * that the two differ; without one it is drawn in plain `onDark`.
 */
type AuthTopBarProps = {
  onBack?: () => void;
  title?: string;
  action?: { label: string; onPress: () => void; testID?: string };
};

/** The side slots are there even when empty, so that the title stays in the middle. */
export function AuthTopBar({ onBack, title, action }: AuthTopBarProps) {
  return (
    <View style={styles.bar}>
      <View style={styles.side}>{onBack ? <BackButton onPress={onBack} /> : null}</View>
      <View style={styles.middle}>
        {title ? (
          <AppText role="heading" color={colors.onDark} align="center" numberOfLines={1} style={styles.title}>
            {title}
          </AppText>
        ) : null}
      </View>
      <View style={[styles.side, styles.right]}>
        {action ? (
          <Touchable role="link" onPress={action.onPress} testID={action.testID}>
            <AppText color={title ? authAccentOnDark : colors.onDark} align="right" style={styles.action}>
              {action.label}
            </AppText>
            <TouchMargin x={8} y={8} />
          </Touchable>
        ) : null}
      </View>
    </View>
  );
}

/**
 * The button shows just an icon, so its translated label is what a screen reader has to go by.
 */
function BackButton({ onPress }: { onPress: () => void }) {
  const { t } = useTexts();
  return (
    <Touchable aria-label={t('common.back')} onPress={onPress} testID="auth-back" style={styles.back}>
      <ChevronLeft size={22} color={colors.onDark} strokeWidth={2} />
      <TouchMargin x={8} y={8} />
    </Touchable>
  );
}

/**
 * The slots grow 1 : 2 : 1 from a basis of zero, so a bar 360 wide is split into 90, 180 and 90. A
 * longer title is cut to one line and doesn't push the sides.
 */
const styles = StyleSheet.create({
  bar: { minHeight: 44, flexDirection: 'row', alignItems: 'center' },
  side: { flex: 1, alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  middle: { flex: 2 },
  title: { ...font.bold, fontSize: 18 },
  action: { ...font.semibold, fontSize: 16 },
  back: {
    width: 42,
    height: 42,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: onNavy.frame,
    borderRadius: radius.button,
    backgroundColor: onNavy.filling,
  },
});
