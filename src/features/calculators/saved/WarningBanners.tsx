/*
 * Draws one tinted line for each warning, with a dot and a text in the colour of its severity. The
 * wording is looked up by the warning's code, and the code itself stands in where there is none.
 */
import { StyleSheet, View } from 'react-native';
import { textOr, useTexts } from '@/i18n/i18n';
import { AppText, colors, layout } from '@/kit';
import { tintedBox } from '../shared/tintedBox';

/**
 * The keys of this table are also the allowed severities in `CalcWarning`, so a new severity needs
 * its two colours here first.
 */
const TINTS = {
  error: { ground: colors.dangerBg, ink: colors.danger2 },
  warning: { ground: colors.warningBg, ink: colors.warning },
  info: { ground: colors.chipBg, ink: colors.muted },
};

export type CalcWarning = { code: string; severity: keyof typeof TINTS };

/** What the server found doubtful about a calculation's inputs. No screen shows it yet. */
export function WarningBanners({ warnings }: { warnings: CalcWarning[] }) {
  const { t } = useTexts();
  // Returning null keeps an empty box out of the parent's spacing.
  if (warnings.length === 0) return null;
  // The code serves as the React key, so it should occur once in a list.
  return (
    <View style={layout.stackXs}>
      {warnings.map(({ code, severity }) => (
        <View key={code} style={[tintedBox, layout.row, { backgroundColor: TINTS[severity].ground }]}>
          <View style={[styles.dot, { backgroundColor: TINTS[severity].ink }]} />
          <AppText variant="caption" color={TINTS[severity].ink} style={layout.fill}>
            {textOr(`calcV3.warn.${code}`, code, t)}
          </AppText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ dot: { width: 8, height: 8, borderRadius: 4 } });
