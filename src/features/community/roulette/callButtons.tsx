/*
 * Draws the round call buttons, a coloured circle with an icon and a caption under it. `EndButton`
 * and `NextPill` are a `RoundButton` with fixed looks, so dimming and the guard against double
 * taps live in one place.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  colors,
  type LucideIcon,
  layout,
  PhoneOff,
  Shuffle,
  shadows,
  spacing,
  Touchable,
  useOneAtATime,
} from '@/kit';

/**
 * Circle colours. Only `plain` gets an icon in `ink`, the others get `onDark`, so another light
 * tone needs that choice in `RoundButton` extended too.
 */
const TONES = { plain: colors.surface, danger: colors.danger, active: colors.ink, accent: colors.accentPurple };

/** How much of a button stays visible while it is pressed or disabled. */
const DIMMED = 0.7;

type RoundButtonProps = {
  icon: LucideIcon;
  label: string;
  tone?: keyof typeof TONES;
  /** When it returns a promise, the button is deaf until that is settled. */
  onPress: () => unknown;
  disabled?: boolean;
  testID: string;
};

export function RoundButton({
  icon: Icon,
  label,
  tone = 'plain',
  onPress,
  disabled = false,
  testID,
}: RoundButtonProps) {
  // The guard sits here, so callers can pass a bare handler. It is called without arguments below,
  // which keeps the press event from reaching `onPress`.
  const press = useOneAtATime(onPress);
  return (
    <Touchable
      aria-label={label}
      onPress={() => press()}
      disabled={disabled}
      testID={testID}
      pressedOpacity={DIMMED}
      style={[styles.button, disabled && styles.disabled]}
    >
      <View style={[layout.centred, styles.circle, { backgroundColor: TONES[tone] }]}>
        <Icon size={26} color={tone === 'plain' ? colors.ink : colors.onDark} />
      </View>
      <AppText variant="caption" align="center">
        {label}
      </AppText>
    </Touchable>
  );
}

export function EndButton({ onPress }: Pick<RoundButtonProps, 'onPress'>) {
  const { t } = useTexts();
  return (
    <RoundButton icon={PhoneOff} tone="danger" label={t('roulette.stop')} onPress={onPress} testID="roulette-stop" />
  );
}

/**
 * The fixed props come after the spread, so they win over anything a caller passes under the same
 * names.
 */
export function NextPill(button: Pick<RoundButtonProps, 'onPress' | 'disabled'>) {
  const { t } = useTexts();
  return <RoundButton {...button} icon={Shuffle} tone="accent" label={t('roulette.next')} testID="roulette-next" />;
}

const styles = StyleSheet.create({
  button: { width: 92, alignItems: 'center', gap: spacing.sm },
  disabled: { opacity: DIMMED },
  circle: { width: 64, height: 64, borderRadius: 32, ...shadows.list },
});
