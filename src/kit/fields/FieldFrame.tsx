import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppText } from '../theme/AppText';
import { colors, radius } from '../theme/tokens';

export type FieldFrameProps = {
  label?: string | undefined;
  error?: string | undefined;
  /** Gives way to an error. */
  hint?: string | undefined;
  containerStyle?: StyleProp<ViewStyle>;
};

type Drawn = FieldFrameProps & { noteMargin?: number | undefined; children: ReactNode };

/** What all fields share: a label above the box and a line of text under it. */
export function FieldFrame({ label, error, hint, containerStyle, noteMargin = 6, children }: Drawn) {
  const note = error || hint;
  return (
    <View style={containerStyle}>
      {label ? (
        <AppText variant="label" style={styles.label}>
          {label}
        </AppText>
      ) : null}
      {children}
      {note ? (
        <AppText
          variant="caption"
          color={error ? colors.danger : colors.muted}
          style={{ marginTop: noteMargin }}
          aria-live={error ? 'polite' : undefined}
        >
          {note}
        </AppText>
      ) : null}
    </View>
  );
}

/** The colour of a field's border. */
export function borderOf(error: string | undefined, isInUse: boolean, atRest: string = colors.hairline3): string {
  if (error) return colors.danger;
  return isInUse ? colors.accentPurple : atRest;
}

/** A browser draws a ring around a focused input; the box around it shows the focus already. */
export const noRing = { outlineStyle: 'solid', outlineWidth: 0 } as const;

export const fieldBox = {
  flexDirection: 'row',
  alignItems: 'center',
  // A field to type in and one to pick from stand side by side, and must be equally high.
  minHeight: 50,
  borderWidth: 1.5,
  borderRadius: radius.button,
  backgroundColor: colors.surface,
} as const satisfies ViewStyle;

const styles = StyleSheet.create({ label: { marginBottom: 6 } });
