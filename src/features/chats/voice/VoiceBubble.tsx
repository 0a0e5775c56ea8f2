/*
 * Draws a voice message as a play button, a row of bars and a time, and plays its sound where the
 * app has audio. The bubble picks one of two ways: with audio, a player component holds the
 * playback state and hands it to the drawing; without, the same drawing gets no press handler and
 * is disabled. The time is the recorded length, except during playback, when it counts down.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, layout, Pause, Play, radius, Touchable } from '@/kit';
import { hasAudio } from '@/platform/audio/recording';
import { usePlayer } from '@/platform/audio/usePlayer';
import type { ChatAttachment } from '../team/records';
import { metaColor, palette } from '../thread/palette';
import { durationText } from './durationText';

type VoiceProps = { attachment: ChatAttachment; mine: boolean };

/** The same for every message: they don't follow the sound. */
const BARS = Array.from({ length: 22 }, (_, index) => ({ index, height: 6 + ((7 * index) % 14) }));

/** With less than this left, in seconds, a message counts as played to its end. */
const AT_THE_END = 0.15;

/**
 * The check stands outside the player because a hook can't be called conditionally: without audio,
 * `usePlayer` is never reached.
 */
export const VoiceBubble = ({ attachment, mine }: VoiceProps) =>
  hasAudio() ? (
    <VoicePlayer attachment={attachment} mine={mine} />
  ) : (
    <VoiceWave mine={mine} label={durationText(attachment.duration_ms)} playing={false} />
  );

function VoicePlayer({ attachment, mine }: VoiceProps) {
  const { playing, duration, position, play, pause, seekTo } = usePlayer(attachment.uri);
  // In seconds, and null while the duration is still 0, so an unloaded sound isn't taken for one
  // that has been played to its end.
  const left = duration > 0 ? duration - position : null;

  async function toggle() {
    if (playing) return pause();
    // The rewind is awaited so that playing starts from 0. A message paused halfway has more left
    // than the limit and goes on from there.
    if (left !== null && left < AT_THE_END) await seekTo(0);
    play();
  }

  // The player counts in seconds and the attachment in milliseconds: at 60 of 65 s, 5 * 1000 gives
  // "0:05".
  const label = durationText(playing && left !== null ? left * 1000 : attachment.duration_ms);
  return <VoiceWave mine={mine} label={label} playing={playing} onPress={() => void toggle()} />;
}

/**
 * Leaving out `onPress` is what disables and dims the button.
 */
type VoiceWaveProps = { mine: boolean; label: string; playing: boolean; onPress?: () => void };

function VoiceWave({ mine, label, playing, onPress }: VoiceWaveProps) {
  const { t } = useTexts();
  const Icon = playing ? Pause : Play;
  return (
    <View style={[layout.row, styles.row]}>
      <Touchable
        aria-label={t(playing ? 'chats.pause' : 'chats.play')}
        disabled={!onPress}
        onPress={onPress}
        style={[layout.centred, styles.button, !onPress && styles.disabled]}
        testID="chat-voice-play"
      >
        <Icon size={16} color={colors.onDark} fill={colors.onDark} />
      </Touchable>
      <View style={styles.wave}>
        <View style={styles.bars}>
          {BARS.map(({ index, height }) => (
            <View key={index} style={[styles.bar, { height }]} />
          ))}
        </View>
        <AppText variant="micro" color={metaColor(mine)} testID="chat-voice-length">
          {label}
        </AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minWidth: 190, padding: 6 },
  button: {
    width: 38,
    height: 38,
    borderRadius: radius.full,
    backgroundColor: palette.send,
  },
  disabled: { opacity: 0.55 },
  wave: { gap: 2 },
  bars: { height: 20, flexDirection: 'row', alignItems: 'center', gap: 2, opacity: 0.75 },
  bar: { width: 3, borderRadius: 1.5, backgroundColor: palette.send },
});
