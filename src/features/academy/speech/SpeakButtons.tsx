/*
 * Draws the round buttons that read a text aloud, at normal speed and slowly. A press goes
 * straight to `speak`, which returns at once and works in the background, so no button here waits
 * or shows progress. The speaking buttons ask `canSpeak` first and render nothing on a phone
 * without speech, so callers needn't check. `RoundButton` has no such check, because it knows
 * nothing of speech and takes whatever action it is given.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { colors, type LucideIcon, layout, radius, Snail, spacing, Touchable, TouchMargin, Volume2 } from '@/kit';
import { academyColors } from '../academyColors';
import { canSpeak, speak } from './speech';

type RoundButtonProps = {
  icon?: LucideIcon;
  label: string;
  isLarge?: boolean;
  onPress: () => void;
  testID: string;
};

/**
 * Large changes three things together: 96 instead of 40 points across, an icon of 40 instead of
 * 20, and a light icon on a filled background instead of a coloured one on a tint.
 */
export const RoundButton = ({ icon: Icon = Volume2, label, isLarge = false, onPress, testID }: RoundButtonProps) => (
  <Touchable
    aria-label={label}
    onPress={onPress}
    style={[layout.centred, styles.round, isLarge && styles.large]}
    testID={testID}
  >
    <Icon size={isLarge ? 40 : 20} color={isLarge ? colors.onDark : academyColors.primary} />
    <TouchMargin x={4} y={4} />
  </Touchable>
);

/**
 * Checks for speech itself because it can also stand without `SpeakButtons`. The suffix is added
 * here, so a caller passes the plain ID: 'academy-speak' becomes 'academy-speak-slow'.
 */
export function SlowButton({ text, lang = 'en', testID }: { text: string; lang?: string; testID: string }) {
  const { t } = useTexts();
  if (!canSpeak()) return null;
  return (
    <RoundButton
      icon={Snail}
      label={t('academy.player.listenSlow')}
      onPress={() => speak(text, { lang, slow: true })}
      testID={`${testID}-slow`}
    />
  );
}

/**
 * Here `slow` says whether the second button is shown, not how fast the first one speaks.
 */
type SpeakButtonsProps = { text: string; lang?: string; slow?: boolean; testID?: string | undefined };

/** Listen, and listen slowly. A phone without speech shows neither. */
export function SpeakButtons({ text, lang = 'en', slow = true, testID = 'academy-speak' }: SpeakButtonsProps) {
  // The hook stays above the early return, so that each render calls the same hooks in the same
  // order.
  const { t } = useTexts();
  if (!canSpeak()) return null;
  return (
    <View style={styles.row}>
      <RoundButton label={t('academy.player.listen')} onPress={() => speak(text, { lang })} testID={testID} />
      {slow ? <SlowButton text={text} lang={lang} testID={testID} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  // The outline keeps it a button on a panel of the same tint.
  round: {
    width: 40,
    height: 40,
    borderRadius: radius.full,
    borderWidth: 1,
    borderColor: academyColors.border,
    backgroundColor: academyColors.tint,
  },
  large: { width: 96, height: 96, borderWidth: 0, backgroundColor: academyColors.primary },
});
