import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { Button, RemoveButton, radius, spacing } from '@/kit';
import type { PickResult } from '@/media/picked';
import { useDocumentUpload } from '@/media/useDocumentUpload';
import { Picture } from '@/platform/ui/Picture';

type PinPhotoFieldProps = {
  uri: string | null;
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

const styles = StyleSheet.create({
  frame: { width: 120, height: 120 },
  photo: { width: 120, height: 120, borderRadius: radius.cardSm },
  buttons: { flexDirection: 'row', gap: spacing.md },
  button: { flexGrow: 1, flexShrink: 1 },
});
