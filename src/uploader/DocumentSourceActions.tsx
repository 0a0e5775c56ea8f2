/*
 * Offers the three ways to add something to an upload: a main button for the camera or scanner,
 * and below it the photo library and the file picker. It makes no choice itself and passes each
 * press on to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Camera, colors, FileUp, Images, layout, ScanText, spacing } from '@/kit';

type Props = {
  /** Photos are taken, papers are scanned. */
  isPhoto: boolean;
  /**
   * Serves both the camera and the scanner. The caller decides which one opens; `isPhoto` changes
   * only the label and icon here, so the two have to agree.
   */
  onScan: () => unknown;
  onLibrary: () => unknown;
  onFile: () => unknown;
  /** Whether a file is on its way; from a cloud drive that takes a while. */
  isChoosing: boolean;
};

export function DocumentSourceActions({ isPhoto, onScan, onLibrary, onFile, isChoosing }: Props) {
  const { t } = useTexts();
  // The capital letter matters: JSX would take a lower-case name for a built-in element.
  const MainIcon = isPhoto ? Camera : ScanText;
  return (
    <View style={layout.stack}>
      <AppText variant="label">{t('upload.addFiles')}</AppText>
      <Button
        label={t(isPhoto ? 'documents.camera' : 'upload.scan')}
        onPress={onScan}
        trailingIcon={<MainIcon size={18} color={colors.onDark} />}
        testID="upload-scan"
      />
      <View style={styles.pair}>
        <Button
          label={t('documents.library')}
          variant="secondary"
          onPress={onLibrary}
          trailingIcon={<Images size={18} color={colors.ink} />}
          style={layout.fill}
          testID="upload-library"
        />
        <Button
          label={t('upload.pdf')}
          variant="secondary"
          onPress={onFile}
          loading={isChoosing}
          trailingIcon={<FileUp size={18} color={colors.ink} />}
          style={layout.fill}
          testID="upload-file"
        />
      </View>
      <AppText variant="caption">{t('upload.hint')}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: spacing.md },
});
