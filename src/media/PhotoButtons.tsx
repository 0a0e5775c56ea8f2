import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { Button, layout, spacing } from '@/kit';

type PhotoButtonsProps = {
  onCamera: () => unknown;
  onLibrary: () => unknown;
  /** Followed by "-camera" and "-library". */
  testID: string;
};

/** The two ways to a photo. */
export function PhotoButtons({ onCamera, onLibrary, testID }: PhotoButtonsProps) {
  const { t } = useTexts();
  const button = { variant: 'secondary', style: layout.fill } as const;
  return (
    <View style={styles.pair}>
      <Button {...button} label={t('documents.camera')} onPress={onCamera} testID={`${testID}-camera`} />
      <Button {...button} label={t('documents.library')} onPress={onLibrary} testID={`${testID}-library`} />
    </View>
  );
}

// Equally tall too, where one label takes two lines.
const styles = StyleSheet.create({ pair: { flexDirection: 'row', gap: spacing.md } });
