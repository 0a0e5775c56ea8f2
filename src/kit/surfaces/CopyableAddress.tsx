/*
 * Shows a name over its address lines as one button that copies them. Blank lines are dropped
 * once, and the drawn rows, the copied text and the spoken value all use what is left. A press
 * writes to the clipboard, gives a haptic tick and swaps the copy icon for a check until a timer
 * swaps it back.
 */
import { useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { haptic } from '@/platform/device/haptics';
import { copyText as copyToClipboard } from '@/platform/sharing/clipboard';
import { Touchable } from '../buttons/Touchable';
import { joined } from '../format/lines';
import { AppText } from '../theme/AppText';
import { Check, Copy } from '../theme/icons';
import { layout } from '../theme/layout';
import { colors, spacing } from '../theme/tokens';

type CopyableAddressProps = {
  name?: string | undefined;
  lines: readonly string[];
  /** Copied in place of what is shown. */
  copyText?: string | undefined;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string | undefined;
};

const CONFIRMATION_MS = 1600;

/** A name and address that copy themselves when tapped. */
export function CopyableAddress({ name, lines, copyText, containerStyle, testID }: CopyableAddressProps) {
  const { t } = useTexts();
  const [isCopied, setIsCopied] = useState(false);
  // Kept in a ref, as a new timer needs no redraw and must be found again by the next press.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Stops a running timer on unmount, so it can't set state afterwards.
  useEffect(() => () => clearTimeout(timer.current), []);

  // Each line keeps its place in the original list as its key, so two equal lines don't clash: "1
  // Main St", " ", "Dallas" leaves rows 0 and 2.
  const kept = lines.map((line, row) => ({ line, row })).filter(({ line }) => line.trim());
  // Only a missing `copyText` falls back to the shown text. An empty one counts as given, and a
  // press then does nothing.
  const text = copyText ?? joined([name, ...kept.map(({ line }) => line)], '\n');
  // Must stay below the hooks, which have to run on every render. A `copyText` alone draws
  // nothing.
  if (!name && kept.length === 0) return null;

  const copy = () => {
    if (!text) return;
    copyToClipboard(text).catch(() => {});
    haptic('selection');
    setIsCopied(true);
    // Without this the timer of an earlier press would end the new confirmation too soon.
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setIsCopied(false), CONFIRMATION_MS);
  };

  return (
    <Touchable
      aria-label={t('common.copyAddress')}
      aria-valuetext={joined([name, ...kept.map(({ line }) => line)], ', ')}
      onPress={copy}
      testID={testID}
      pressedOpacity={0.7}
      style={[styles.row, containerStyle]}
    >
      <View style={layout.fill}>
        {name ? (
          <AppText variant="cardTitle" numberOfLines={2}>
            {name}
          </AppText>
        ) : null}
        {kept.map(({ line, row }) => (
          <AppText key={row} color={colors.accentPurple}>
            {line}
          </AppText>
        ))}
      </View>
      <View style={styles.status}>
        {isCopied ? (
          <>
            <Check size={18} color={colors.success} strokeWidth={2.4} />
            <AppText variant="micro" color={colors.success}>
              {t('common.copied')}
            </AppText>
          </>
        ) : (
          <Copy size={18} color={colors.muted3} strokeWidth={2} />
        )}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  status: { alignItems: 'center', gap: 2 },
});
