/*
 * Draws the amount field with a dollar sign laid over its left edge. The sign is a view of its own
 * and never part of the text, so the caller gets only what was typed.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, font, layout, spacing, TextField, type TextFieldProps } from '@/kit';

/**
 * Shared by the input and the box of the sign: the sign is centred on the digits only while both
 * heights agree.
 */
const HEIGHT = 60;

/** The large field for dollars. The text is passed on as it is typed. */
export function AmountField(field: TextFieldProps) {
  const { t } = useTexts();
  return (
    <View style={layout.stackSm}>
      <AppText variant="label">{t('expenses.amount')}</AppText>
      <View>
        <TextField
          {...field}
          variant="filled"
          accessibilityLabel={t('expenses.amount')}
          placeholder={t('expenses.amountPlaceholder')}
          keyboardType="decimal-pad"
          inputStyle={styles.input}
        />
        <View style={styles.sign} aria-hidden>
          <AppText variant="h1" color={colors.muted3} maxFontSizeMultiplier={1.2}>
            $
          </AppText>
        </View>
      </View>
    </View>
  );
}

/**
 * The left padding keeps the digits clear of the sign, and a tap on the sign passes through to the
 * input.
 */
const styles = StyleSheet.create({
  input: { ...font.bold, fontSize: 28, minHeight: HEIGHT, paddingVertical: 0, paddingLeft: 40 },
  sign: {
    position: 'absolute',
    top: 1,
    left: spacing.screen,
    height: HEIGHT,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
