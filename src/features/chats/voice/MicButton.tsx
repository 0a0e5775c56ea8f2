import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, IconButton, layout, Mic, Send, Trash2, useButtonBehind } from '@/kit';
import { hasAudio } from '@/platform/audio/recording';
import { showDialog } from '@/platform/ui/dialogs';
import type { ChatAttachment } from '../team/records';
import { RoundButton } from '../thread/composerParts';
import { palette } from '../thread/palette';
import { durationText } from './durationText';
import { useTake } from './useTake';

type MicButtonProps = {
  /** While the send button takes its place. Unmounting it instead would end a recording as soon as there is text. */
  isHidden: boolean;
  onSent: (attachment: ChatAttachment) => void;
};

/** The microphone of a composer. While it records it covers the composer's whole row. */
export function MicButton({ isHidden, onSent }: MicButtonProps) {
  const { t } = useTexts();
  const { elapsed, start, finish } = useTake(onSent);
  // The send button was here a moment ago: the second tap of a pair on it must not begin a recording.
  const tap = useButtonBehind(isHidden);

  function onPress() {
    if (hasAudio()) void start();
    else showDialog({ title: t('chats.voiceUnavailableTitle'), message: t('chats.voiceUnavailableBody') });
  }

  return (
    <>
      {isHidden ? null : (
        <RoundButton icon={Mic} label={t('chats.voice')} onPress={() => tap(onPress)} testID="chat-mic" />
      )}
      {elapsed === null ? null : (
        <View style={[layout.rowSm, styles.overlay]}>
          <IconButton
            icon={Trash2}
            size={22}
            color={colors.danger}
            label={t('common.cancel')}
            onPress={() => void finish(false)}
            testID="chat-record-cancel"
          />
          <View style={styles.dot} />
          <AppText style={styles.time}>{`${t('chats.recording')} ${durationText(elapsed)}`}</AppText>
          <RoundButton
            icon={Send}
            label={t('chats.send')}
            onPress={() => void finish(true)}
            testID="chat-record-send"
          />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, backgroundColor: colors.surface },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: palette.recording },
  time: { flex: 1, fontVariant: ['tabular-nums'] },
});
