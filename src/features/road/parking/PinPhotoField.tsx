/*
 * Shows the chosen photo with a button to remove it, or the camera and library buttons while there
 * is none. The parent owns the choice: a new `uri` comes back down after `onPick` or `onRemove`.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { RemoveButton, radius } from '@/kit';
import { PhotoButtons } from '@/media/PhotoButtons';
import type { PickResult } from '@/media/picked';
import { useDocumentUpload } from '@/media/useDocumentUpload';
import { Picture } from '@/platform/ui/Picture';

type PinPhotoFieldProps = {
  uri: string | null;
  /**
   * Gets the function that picks, not its result, so that the parent can do its own work before
   * the camera or the library opens, as `DropCard` does with `withCamera`.
   */
  onPick: (pick: () => Promise<PickResult>) => Promise<void>;
  onRemove: () => void;
};

export function PinPhotoField({ uri, onPick, onRemove }: PinPhotoFieldProps) {
  const { t } = useTexts();
  const { captureFromCamera, pickFromLibrary } = useDocumentUpload();
  if (uri) {
    return (
      <View style={styles.frame}>
        <Picture uri={uri} style={styles.photo} testID="parking-chosen-photo" />
        <RemoveButton label={t('documents.remove')} onPress={onRemove} />
      </View>
    );
  }
  return (
    <PhotoButtons
      onCamera={() => onPick(captureFromCamera)}
      onLibrary={() => onPick(pickFromLibrary)}
      testID="parking"
    />
  );
}

const styles = StyleSheet.create({
  frame: { width: 120, height: 120 },
  photo: { width: 120, height: 120, borderRadius: radius.cardSm },
});
