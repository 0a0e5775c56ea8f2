/*
 * Keeps the draft of a new comment and hands it to `onSend`. The draft lives twice: state draws
 * the field and the button, while a ref gives `send` the newest text without waiting for a render.
 * `change` writes both, so they stay equal. Sending empties the field before the outcome is known,
 * and a failure puts the text back.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { showFailedWrite } from '@/core/form/failures';
import { useUnsavedWork } from '@/core/form/unsavedWork';
import { useTexts } from '@/i18n/i18n';
import { Button, colors, joined, layout, spacing, TextField } from '@/kit';
import { growingField } from '@/platform/ui/growingField';

export function CommentComposer({ onSend }: { onSend: (body: string) => Promise<void> }) {
  const { t } = useTexts();
  const { bottom } = useSafeAreaInsets();
  const [text, setText] = useState('');
  // Changes at once, so that the second tap of a quick pair finds the field empty.
  const typed = useRef('');
  // Spaces alone count as unsaved work here, although the button stays disabled for them.
  useUnsavedWork(text !== '');

  function change(next: string) {
    typed.current = next;
    setText(next);
  }

  function send() {
    const body = typed.current.trim();
    if (!body) return;
    change('');
    onSend(body).catch((failure) => {
      // The user may have begun another comment by now, so the refused text goes in front of it:
      // "Hi" refused while "Bye" was typed gives "Hi", a line break and "Bye".
      change(joined([body, typed.current], '\n'));
      showFailedWrite('forum.commentFailed', failure);
    });
  }

  return (
    <View style={[layout.ruleAbove, styles.bar, { paddingBottom: spacing.sm + bottom }]}>
      <TextField
        {...growingField.props}
        multiline
        aria-label={t('forum.commentPlaceholder')}
        placeholder={t('forum.commentPlaceholder')}
        value={text}
        onChangeText={change}
        containerStyle={layout.fill}
        inputStyle={[styles.input, growingField.style]}
        testID="forum-comment-input"
      />
      <Button
        variant="secondary"
        fullWidth={false}
        label={t('forum.send')}
        onPress={send}
        disabled={text.trim() === ''}
        style={styles.send}
        testID="forum-comment-send"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: spacing.sm,
    paddingHorizontal: spacing.screen,
    paddingTop: spacing.sm,
    backgroundColor: colors.surface,
  },
  input: { minHeight: 48, maxHeight: 120 },
  send: { alignSelf: 'flex-end' },
});
