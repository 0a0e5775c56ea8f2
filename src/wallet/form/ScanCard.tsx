/*
 * Shows the slot for one page in one of two states, chosen by `uri` alone. An empty slot asks its
 * parent for a photo from the camera or the library; a filled one shows the picture and can only
 * be cleared, so replacing a page means removing it first. The slot changes when the parent hands
 * it another `uri`.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Camera, colors, RemoveButton, radius, spacing, Touchable } from '@/kit';
import { Picture } from '@/platform/ui/Picture';

type ScanCardProps = {
  label: string;
  uri: string | undefined;
  onScan: (source: 'camera' | 'library') => void;
  onRemove: () => void;
  /**
   * The bare id belongs to the empty slot. Once filled, `doc-scan-front` becomes
   * `doc-scan-front-filled`, so a test can tell the states apart.
   */
  testID: string;
};

/** The place of one page: a tap takes its photo, a long press chooses one that is there already. */
export function ScanCard({ label, uri, onScan, onRemove, testID }: ScanCardProps) {
  const { t } = useTexts();
  return (
    <View style={styles.slot}>
      {uri ? (
        <View style={[styles.frame, styles.filled]} testID={`${testID}-filled`}>
          <Picture uri={uri} style={StyleSheet.absoluteFill} />
          <RemoveButton label={t('documents.remove')} onPress={onRemove} />
        </View>
      ) : (
        <Touchable
          aria-label={`${label}, ${t('wallet.tapToScan')}`}
          onPress={() => onScan('camera')}
          onLongPress={() => onScan('library')}
          style={[styles.frame, styles.empty]}
          testID={testID}
        >
          <Camera size={26} color={colors.accentPurple} />
          <AppText variant="caption">{t('wallet.tapToScan')}</AppText>
        </Touchable>
      )}
      <AppText variant="micro" align="center">
        {label}
      </AppText>
    </View>
  );
}

/**
 * Both states share `frame`, so the height stays at 130 when a photo arrives. `overflow: 'hidden'`
 * clips the picture to the rounded corners.
 */
const styles = StyleSheet.create({
  slot: { flex: 1, gap: spacing.sm },
  frame: { height: 130, borderRadius: radius.cardSm },
  filled: { overflow: 'hidden', backgroundColor: colors.inkAlt },
  empty: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: colors.hairline3,
    backgroundColor: colors.bgAlt,
  },
});
