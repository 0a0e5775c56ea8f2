/*
 * Small building blocks for the academy's screens: lines of text, framed panels, a sign's picture
 * and things that are said or explained aloud. They keep no state and take all they show from
 * props, with sound going through the speech module. Callers lean on Line in particular: it
 * renders nothing for null, false or empty children, so an optional text can be passed without a
 * check.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, type AppTextProps, colors, layout, MessageCircle, radius, spacing } from '@/kit';
import { Picture } from '@/platform/ui/Picture';
import { academyColors } from '../academyColors';
import { RoundButton, SpeakButtons } from '../speech/SpeakButtons';
import { canSpeak, speak } from '../speech/speech';

/** A line that takes no room when the server sent no text for it. */
export const Line = ({ children, variant = 'caption', ...text }: AppTextProps) =>
  children ? (
    <AppText variant={variant} {...text}>
      {children}
    </AppText>
  ) : null;

type PanelProps = { title: string; isTinted?: boolean; testID?: string; children: ReactNode };

export const Panel = ({ title, isTinted = false, testID, children }: PanelProps) => (
  <View style={[styles.panel, isTinted && styles.tinted]} testID={testID}>
    <AppText variant="micro" color={academyColors.primary}>
      {title}
    </AppText>
    {children}
  </View>
);

/**
 * The frame centres itself, which shrinks the panel to the picture and its padding instead of
 * stretching it across the column.
 */
export const SignPicture = ({ uri }: { uri: string }) => (
  <View style={[styles.panel, styles.frame]}>
    <Picture uri={uri} fit="contain" style={styles.sign} testID="academy-sign" />
  </View>
);

type SpeechBubbleProps = { who: string | null; text: string; speakText: string };

/**
 * `text` is what is read and `speakText` what is heard, and the two may differ. A null `who`
 * leaves no gap above the text.
 */
export const SpeechBubble = ({ who, text, speakText }: SpeechBubbleProps) => (
  <View style={styles.speech}>
    <View style={[layout.centred, styles.avatar]}>
      <MessageCircle size={18} color={academyColors.primary} />
    </View>
    <View style={[layout.fill, styles.panel, styles.bubble]}>
      <Line variant="micro" color={academyColors.primary}>
        {who}
      </Line>
      <AppText variant="h2">{text}</AppText>
      <SpeakButtons text={speakText} />
    </View>
  </View>
);

/**
 * `lang` goes along to `speak` so that the explanation is spoken in its own language. Where speech
 * isn't available the button is left out and the text takes the whole row.
 */
export function Explain({ text, lang }: { text: string; lang: string }) {
  const { t } = useTexts();
  return (
    <View style={layout.row}>
      <AppText style={[layout.fill, styles.explanation]}>{text}</AppText>
      {canSpeak() ? (
        <RoundButton
          label={t('academy.player.listenExplain')}
          onPress={() => speak(text, { lang })}
          testID="academy-speak-explain"
        />
      ) : null}
    </View>
  );
}

/**
 * `tinted` has to follow `panel` in a style array: both set the background, and the later one
 * wins. `bubble` changes a single corner and leaves the panel's radius on the other three.
 */
const styles = StyleSheet.create({
  panel: {
    gap: spacing.sm,
    padding: spacing.md,
    borderRadius: radius.card,
    borderWidth: 1,
    borderColor: academyColors.border,
    backgroundColor: colors.surface,
  },
  tinted: { backgroundColor: academyColors.tint },
  frame: { alignSelf: 'center' },
  sign: { width: 150, height: 150 },
  speech: { flexDirection: 'row', gap: spacing.sm },
  avatar: { width: 36, height: 36, borderRadius: radius.full, backgroundColor: academyColors.tint },
  bubble: { borderTopLeftRadius: 4 },
  explanation: { fontSize: 15, lineHeight: 21 },
});
