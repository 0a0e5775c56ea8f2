/*
 * Draws the dialog that `useCurrentDialog` gives in a guarded window, with the texts in one scroll
 * area and the buttons in another. Each way out goes through `closeDialog`, with the pressed
 * button, or with null for the back key. Nothing about the dialog is kept here, so the window goes
 * or changes once the hook gives something else.
 */
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { closeDialog, type DialogButton, useCurrentDialog } from '@/platform/ui/dialogs';
import { font } from '../theme/fonts';
import { layout } from '../theme/layout';
import { colors, radius } from '../theme/tokens';
import { useIsCovered } from './cover';
import { GuardedModal } from './GuardedModal';

/** More buttons than this scroll, where the texts would push them off a small screen. */
const FEW = 4;

/**
 * Draws the app's messages and questions, one at a time; mounted once, at the root. While the app is covered (locked)
 * they wait.
 */
export function DialogHost() {
  const dialog = useCurrentDialog();
  const isCovered = useIsCovered();
  // Both hooks run before this return, as React needs the same hooks in each render. Being covered
  // takes the window down without `closeDialog`, so the dialog stays unanswered and is drawn again
  // afterwards.
  if (!dialog || isCovered) return null;
  // The `id` is the window's key: a dialog with another id mounts a new `GuardedModal`, whose
  // pause for late taps starts over.
  const { id, title, message, buttons } = dialog;
  // Exactly two buttons share a row; one, or three and more, stand below each other.
  const isPair = buttons.length === 2;
  const choices = buttons.map((button, place) => ({ button, place }));
  return (
    <GuardedModal
      key={id}
      transparent
      statusBarTranslucent
      onClose={() => closeDialog(dialog, null)}
      aria-label={title}
    >
      <View style={styles.backdrop}>
        <View style={styles.panel} accessibilityViewIsModal>
          <ScrollView keyboardShouldPersistTaps="handled" style={styles.shrinking} contentContainerStyle={styles.texts}>
            <Text style={styles.title} accessibilityRole="header">
              {title}
            </Text>
            {message ? <Text style={styles.message}>{message}</Text> : null}
          </ScrollView>
          <ScrollView
            keyboardShouldPersistTaps="handled"
            style={buttons.length > FEW ? styles.shrinking : styles.whole}
            contentContainerStyle={isPair && styles.pair}
          >
            {choices.map(({ button, place }) => (
              <Choice key={place} button={button} isBeside={isPair} onPress={() => closeDialog(dialog, button)} />
            ))}
          </ScrollView>
        </View>
      </View>
    </GuardedModal>
  );
}

type ChoiceProps = { button: DialogButton; isBeside: boolean; onPress: () => void };

/**
 * A button without a `style` takes the `default` colour; the names it may have must exist as keys
 * in `styles`.
 */
function Choice({ button, isBeside, onPress }: ChoiceProps) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.choice, isBeside && layout.fill, pressed && styles.pressed]}
    >
      <Text style={[styles.choiceText, styles[button.style ?? 'default']]}>{button.text}</Text>
    </Pressable>
  );
}

/**
 * The panel's height is limited, so something must yield when the content is tall. `shrinking`
 * gives way and scrolls, `whole` keeps its height: with 4 buttons only the texts shrink, with 5
 * both parts do.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'center', alignItems: 'center', padding: 24, backgroundColor: colors.scrim },
  panel: {
    width: '100%',
    maxWidth: 400,
    maxHeight: '90%',
    borderRadius: radius.card,
    padding: 8,
    backgroundColor: colors.surface,
  },
  shrinking: { flexGrow: 0, flexShrink: 1 },
  whole: { flexGrow: 0, flexShrink: 0 },
  texts: { padding: 12, gap: 8 },
  title: { ...font.bold, fontSize: 18, color: colors.ink },
  message: { ...font.regular, fontSize: 15, lineHeight: 21, color: colors.muted },
  pair: { flexDirection: 'row' },
  choice: { minHeight: 48, justifyContent: 'center', alignItems: 'center', padding: 8, borderRadius: radius.cardSm },
  pressed: { backgroundColor: colors.bgAlt },
  choiceText: { ...font.semibold, fontSize: 16, textAlign: 'center' },
  default: { color: colors.accentPurple },
  cancel: { color: colors.muted },
  destructive: { color: colors.danger },
});
