/*
 * Draws a round picture when there is a `uri`, else a circle of the same size with the initials of
 * `name`. A presence dot lies over the lower right corner whenever `online` is given, so `false`
 * still draws a grey one. All measures follow from `size`, so the avatar scales as a whole.
 */
import { StyleSheet, View } from 'react-native';
import { Picture } from '@/platform/ui/Picture';
import { AppText } from '../theme/AppText';
import { colors } from '../theme/tokens';

type AvatarProps = {
  name: string;
  /** The initials show without it. */
  uri?: string | null | undefined;
  /** For a picture that the server guards; `protectedSource` gives both. */
  headers?: Record<string, string> | undefined;
  size?: number | undefined;
  /** Draws a dot, green or grey; none when left out. */
  online?: boolean | undefined;
  testID?: string | undefined;
};

/** The first letters of the first two words. */
export function initials(name: string): string {
  // Without the trim a leading blank would make an empty first word and cost one initial. An empty
  // name gives one empty word, and so an empty text.
  const words = name.trim().split(/\s+/);
  // Spreading a word splits it by code points, so an emoji at its start isn't cut in half.
  return words
    .slice(0, 2)
    .map((word) => [...word].slice(0, 1).join('').toUpperCase())
    .join('');
}

/** A person's picture, or initials. */
export function Avatar({ name, uri, headers, size = 44, online, testID }: AvatarProps) {
  const circle = { width: size, height: size, borderRadius: size / 2 };
  return (
    <View style={{ width: size, height: size }} testID={testID}>
      {uri ? (
        <Picture uri={uri} style={circle} {...(headers && { headers })} />
      ) : (
        <View style={[circle, styles.initials]}>
          <AppText variant={size >= 40 ? 'cardTitle' : 'label'} color={colors.onDark}>
            {initials(name)}
          </AppText>
        </View>
      )}
      {online === undefined ? null : (
        <PresenceDot size={Math.max(9, Math.round(size * 0.28))} isOnline={online} testID={testID} />
      )}
    </View>
  );
}

/**
 * The caller passes 28% of the avatar's size, but at least 9: an avatar of 44 gets a dot of 12,
 * one of 30 gets 9 and not 8.
 */
function PresenceDot({ size, isOnline, testID }: { size: number; isOnline: boolean; testID: string | undefined }) {
  const backgroundColor = isOnline ? colors.success : colors.muted3;
  return (
    <View
      testID={testID && `${testID}-presence`}
      style={[styles.dot, { width: size, height: size, borderRadius: size / 2, backgroundColor }]}
    />
  );
}

const styles = StyleSheet.create({
  initials: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.inkAlt },
  dot: { position: 'absolute', right: 0, bottom: 0, borderWidth: 2, borderColor: colors.surface },
});
