/*
 * Lets somebody choose one photo for a parking pin, or see and remove the chosen one. The photo
 * itself is held by the parent: `uri` comes in, and picks and removals go out through the
 * callbacks, so what is shown changes once the parent passes another `uri`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { Button, colors, radius, spacing, TouchMargin, X } from '@/kit';
import type { PickResult } from '@/media/picked';
import { useDocumentUpload } from '@/media/useDocumentUpload';
import { Picture } from '@/platform/Picture';

type PinPhotoFieldProps = {
  uri: string | null;
  /**
   * Receives the picking function, not its result. The parent is the one to call it, and so can
   * wrap the wait, a cancelled pick or an error in its own handling.
   */
  onPick: (pick: () => Promise<PickResult>) => Promise<void>;
  onRemove: () => void;
};

export function PinPhotoField({ uri, onPick, onRemove }: PinPhotoFieldProps) {
  const { t } = useTexts();
  const { captureFromCamera, pickFromLibrary } = useDocumentUpload();
  // An empty string counts as no photo, just like null, and brings back the two buttons.
  if (uri) {
    return (
      <View style={styles.frame}>
        <Picture uri={uri} style={styles.photo} testID="parking-chosen-photo" />
        <Pressable role="button" aria-label={t('documents.remove')} onPress={onRemove} style={styles.remove}>
          <X size={18} color={colors.onDark} />
          <TouchMargin x={8} y={8} />
        </Pressable>
      </View>
    );
  }
  return (
    <View style={styles.buttons}>
      <Button
        variant="secondary"
        label={t('documents.camera')}
        onPress={() => onPick(captureFromCamera)}
        style={styles.button}
      />
      <Button
        variant="secondary"
        label={t('documents.library')}
        onPress={() => onPick(pickFromLibrary)}
        style={styles.button}
        testID="parking-library"
      />
    </View>
  );
}

/**
 * `frame` has the same fixed size as the photo, so the absolutely placed `remove` circle sits on
 * the photo's corner and not at the far edge of the screen. The circle is 32 wide; a margin of 8
 * on both sides makes 48 to touch.
 */
const styles = StyleSheet.create({
  frame: { width: 120, height: 120 },
  photo: { width: 120, height: 120, borderRadius: radius.cardSm },
  remove: {
    position: 'absolute',
    top: 4,
    right: 4,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
    backgroundColor: colors.scrim,
  },
  buttons: { flexDirection: 'row', gap: spacing.md },
  button: { flex: 1 },
});
